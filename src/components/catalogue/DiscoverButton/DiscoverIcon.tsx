import { Image } from 'react-native';
import { IMAGES } from '@/theme/images';

/** The sign for more of a kind. */
export const DiscoverIcon = ({ width = 16 }: { width?: number }) => (
  <Image source={IMAGES.arrowsGradient} style={{ width, height: width }} />
);
