import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { COLORS } from '@/theme/colors';
import { SemiBoldText } from '@/ui/Text/Text';

export type SwipeAction = {
  /** Also names the button that stands in for the swipe with a keyboard or a screen reader. */
  label: string;
  color: string;
  /** The width of the panel in points. By default it is as wide as the row. */
  width?: number;
  /** Called when the row starts to slide open, after a drag or a command. */
  onWillOpen?: () => void;
  /** Called when the row has slid open. */
  onOpen?: () => void;
  /** Makes the open panel a button. */
  onPress?: () => void;
  /** Drawn in place of the label. `dragX` is the row's offset, positive to the right. */
  render?: (dragX: SharedValue<number>) => ReactNode;
};

type Props = { action: SwipeAction; sign: 1 | -1; width: number; dragX: SharedValue<number> };

/** The shares of the panel that are uncovered, at which the label's curves bend. */
const STOPS = [0, 1 / 4, 1 / 3, 1];

/** What a drag uncovers. Its label keeps near the middle of the part that shows. */
export function SwipePanel({
  action: { label, color, onPress, render },
  sign,
  width,
  dragX,
}: Props) {
  // Panels as wide as the row lie over each other.
  const panel = useAnimatedStyle(() => ({
    transform: [{ translateX: dragX.get() * sign > 0 ? 0 : -sign * width }],
  }));
  const motion = useAnimatedStyle(() => {
    const share = (dragX.get() * sign) / width;
    return {
      opacity: interpolate(share, STOPS, [0, 0.2, 1, 1]),
      transform: [
        { translateX: sign * width * interpolate(share, STOPS, [-1 / 2, -1 / 2.5, -1 / 3, 0]) },
        { scale: interpolate(share, STOPS, [0.9, 0.9, 1, 1]) },
      ],
    };
  });
  const side = sign > 0 ? styles.left : styles.right;
  return (
    <Animated.View
      aria-hidden
      style={[styles.panel, side, { width, backgroundColor: color }, panel]}
    >
      <Pressable tabIndex={-1} disabled={!onPress} onPress={onPress} style={styles.content}>
        {render?.(dragX) ?? (
          <Animated.View style={motion}>
            <SemiBoldText fontSize={12} color={COLORS.white}>
              {label}
            </SemiBoldText>
          </Animated.View>
        )}
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', top: 0, bottom: 0, overflow: 'hidden' },
  left: { left: 0 },
  right: { right: 0 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
