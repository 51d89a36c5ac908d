import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { RemoteImage, type RemoteImageProps } from './RemoteImage';

export type RoundImageProps = Pick<
  RemoteImageProps,
  | 'url'
  | 'blurHash'
  | 'tiny'
  | 'placeholder'
  | 'style'
  | 'accessibilityLabel'
  | 'testID'
  | 'onLoadEnd'
  | 'children'
> & {
  size?: number;
  borderWidth?: number;
  borderColor?: string;
  /** Tints the picture. The children stay above it. */
  overlayColor?: string;
  overlayOpacity?: number;
};

export function RoundImage({
  size = 40,
  borderWidth = 0.5,
  borderColor = COLORS.light,
  overlayColor,
  overlayOpacity,
  style,
  children,
  ...props
}: RoundImageProps) {
  return (
    <RemoteImage
      {...props}
      style={[
        styles.round,
        { width: size, height: size, borderRadius: size / 2, borderWidth, borderColor },
        style,
      ]}
    >
      {overlayColor && (
        <View
          style={[styles.overlay, { backgroundColor: overlayColor, opacity: overlayOpacity }]}
        />
      )}
      {children}
    </RemoteImage>
  );
}

const styles = StyleSheet.create({
  round: { overflow: 'hidden', borderStyle: 'solid' },
  overlay: StyleSheet.absoluteFill,
});
