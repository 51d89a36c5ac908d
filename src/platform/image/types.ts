import type { ReactNode } from 'react';
import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';

export type ImagePriority = 'low' | 'normal' | 'high';

export type RemoteSource = {
  uri: string;
  priority?: ImagePriority;
  /** A BlurHash, shown until the picture has loaded. */
  blurhash?: string;
};

/** A remote picture, or one of the app's own (what `require` gives). */
export type ImageSource = RemoteSource | number | { uri: string; width?: number };

export type PictureProps = Pick<AccessibilityProps, 'accessibilityLabel' | 'aria-hidden'> & {
  source: ImageSource;
  resizeMode?: 'cover' | 'contain';
  blurRadius?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onLoadEnd?: () => void;
  onError?: () => void;
};

export type CachedImageProps = PictureProps & {
  /** Drawn over the picture. */
  children?: ReactNode;
};

export type Preload = (sources: readonly RemoteSource[]) => void;
