import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PROGRESS_INTERVAL } from '@/config/video';
import { Animated, Easing, timing, useAnimatedValue } from '@/platform/animated';

type Props = {
  /** Degrees of the circle, from the top clockwise. */
  angle: number;
  color: string;
  strokeWidth: number;
  diameter: number;
  /** False: it jumps to a new angle instead of moving there like the hand of a clock. */
  clockAnimation?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

type HalfProps = Pick<Props, 'color' | 'strokeWidth' | 'diameter'> & {
  side: 'left' | 'right';
  rotate: Animated.AnimatedInterpolation<string>;
};

/** A window on one half of the circle, into which half a ring turns from the other side. */
const Half = ({ side, rotate, color, strokeWidth, diameter }: HalfProps) => {
  const half = { width: diameter / 2, height: diameter };
  const isRight = side === 'right';
  return (
    <View style={[styles.window, half, isRight ? styles.right : styles.left]}>
      <Animated.View
        style={[
          styles.turning,
          { width: diameter, height: diameter, left: isRight ? -diameter / 2 : 0 },
          { transform: [{ rotate }] },
        ]}
      >
        <View style={[styles.window, half, isRight ? styles.left : styles.right]}>
          <View
            style={[
              styles.turning,
              {
                width: diameter,
                height: diameter,
                left: isRight ? 0 : -diameter / 2,
                borderRadius: diameter / 2,
                borderWidth: strokeWidth,
                borderColor: color,
              },
            ]}
          />
        </View>
      </Animated.View>
    </View>
  );
};

/** An arc that shows how far something has got. */
export function ProgressRing({
  angle,
  clockAnimation = true,
  diameter,
  style,
  testID,
  ...arc
}: Props) {
  const value = useAnimatedValue(angle);
  useEffect(() => {
    const duration = clockAnimation ? PROGRESS_INTERVAL : 0;
    timing(value, { toValue: angle, duration, easing: Easing.linear }).start();
  }, [angle, clockAnimation, value]);
  const turn = (outputRange: string[]) =>
    value.interpolate({ inputRange: [0, 180, 360], outputRange, extrapolate: 'clamp' });
  return (
    <View
      testID={testID}
      pointerEvents="none"
      style={[styles.ring, { width: diameter, height: diameter }, style]}
    >
      <Half {...arc} side="right" diameter={diameter} rotate={turn(['0deg', '180deg', '180deg'])} />
      <Half {...arc} side="left" diameter={diameter} rotate={turn(['0deg', '0deg', '180deg'])} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { position: 'absolute' },
  window: { position: 'absolute', top: 0, overflow: 'hidden' },
  turning: { position: 'absolute', top: 0 },
  left: { left: 0 },
  right: { right: 0 },
});
