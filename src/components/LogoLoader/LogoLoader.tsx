/*
 * Draws the mark in an endless CSS animation that needs no state or timer, and stops when
 * unmounted.
 */
import Animated, { css, cubicBezier } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { MARK } from '@/components/Logo/shapes';
import { COLORS } from '@/theme/colors';

type Props = { size?: number; color?: string };

/** The app's loader: its mark, turning for as long as it is drawn. */
export function LogoLoader({ size = 84, color = COLORS.light }: Props) {
  // The view box leaves a margin of 16 on each side of a 100-unit square: at size 84 that square
  // is about 64 wide.
  return (
    <Animated.View style={[{ width: size, height: size }, motion.turning]} role="progressbar">
      <Svg width={size} height={size} viewBox="-16 -16 132 132">
        <Path d={MARK} fill={color} />
      </Svg>
    </Animated.View>
  );
}

/**
 * A full turn ends in the pose it began with, so the repeats join without a jump.
 */
const motion = css.create({
  turning: {
    animationName: {
      from: { transform: [{ rotate: '0deg' }, { scale: 1 }] },
      '50%': { transform: [{ rotate: '180deg' }, { scale: 0.86 }] },
      to: { transform: [{ rotate: '360deg' }, { scale: 1 }] },
    },
    animationDuration: 1400,
    animationTimingFunction: cubicBezier(0.6, 0, 0.3, 1),
    animationIterationCount: 'infinite',
  },
});
