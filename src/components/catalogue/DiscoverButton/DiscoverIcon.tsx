import { Image } from 'react-native';
import { IMAGES } from '@/theme/images';

/** The icon for "more like this". */
export const DiscoverIcon = ({ width = 16 }: { width?: number }) => (
  <Image source={IMAGES.arrowsGradient} style={{ width, height: width }} />
);
