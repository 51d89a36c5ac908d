import { Image } from 'react-native';
import { IMAGES } from '@/theme/images';

/** The icon for "more like this". */
export function DiscoverIcon({ width = 16 }: { width?: number }) {
  return <Image source={IMAGES.arrowsGradient} style={{ width, height: width }} />;
}
