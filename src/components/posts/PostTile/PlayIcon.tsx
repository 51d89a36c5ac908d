/*
 * Draws the play icon, either alone in the caller's size and colour or centred at size 40 and half
 * opacity over a picture.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';

type Props = { size?: number; color?: string; style?: StyleProp<ViewStyle> };

export function PlayIcon({ size = 32, color = COLORS.white, style }: Props) {
  return <Icon name="play" size={size} color={color} style={style} />;
}

/** Says that the picture below is a video. */
export function PlayOverlay() {
  // With `none` the overlay takes no touches, so a press there reaches the tile.
  return (
    <View pointerEvents="none" style={styles.overlay}>
      <PlayIcon size={40} />
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.5,
  },
});
