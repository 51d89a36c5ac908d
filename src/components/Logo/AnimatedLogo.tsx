import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css, cubicBezier } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { COLORS } from '@/theme/colors';
import { MARK, NAME } from './shapes';

const DURATION = 3000;
const WIDTH = 170;
const MARK_SIZE = 76;
const NAME_HEIGHT = 23.1;
/** How far the mark rises from the middle to make room for the name. */
const RISE = 24;

type Props = {
  /** False holds the first picture, the same as that of the system's own start screen. */
  isPlaying: boolean;
  /** Keeps the mark turning, without an end. */
  isLooping?: boolean;
  onEnd?: () => void;
};

/** The app's logo for the start: the mark turns and rises, and the name comes in below it. */
export function AnimatedLogo({ isPlaying, isLooping = false, onEnd }: Props) {
  const end = useEffectEvent(() => onEnd?.());

  // A timer, not the animation, tells the end: the app must start even where nothing is animated.
  useEffect(() => {
    if (!isPlaying || isLooping) return;
    const timer = setTimeout(end, DURATION);
    return () => clearTimeout(timer);
  }, [isPlaying, isLooping]);

  return (
    <View style={styles.logo} role="img" aria-label="Ostivan">
      <Animated.View style={isPlaying && motion.rising}>
        <Animated.View style={isPlaying && motion.turning}>
          <Svg width={MARK_SIZE} height={MARK_SIZE} viewBox="0 0 100 100">
            <Path d={MARK} fill={COLORS.light} />
          </Svg>
        </Animated.View>
      </Animated.View>
      {isPlaying && (
        <View style={styles.name}>
          {NAME.map((letter, index) => (
            <Animated.View
              key={letter}
              style={[StyleSheet.absoluteFill, motion.letter, { animationDelay: 650 + 70 * index }]}
            >
              <Svg width={WIDTH} height={NAME_HEIGHT}>
                <Path d={letter} fill={COLORS.light} />
              </Svg>
            </Animated.View>
          ))}
        </View>
      )}
    </View>
  );
}

const settle = cubicBezier(0.22, 1, 0.36, 1);

const styles = StyleSheet.create({
  logo: { width: WIDTH, height: 140, alignItems: 'center', justifyContent: 'center' },
  name: { position: 'absolute', bottom: 8, width: WIDTH, height: NAME_HEIGHT },
});

const motion = css.create({
  rising: {
    animationName: { to: { transform: [{ translateY: -RISE }] } },
    animationDuration: 900,
    animationDelay: 150,
    animationTimingFunction: settle,
    animationFillMode: 'both',
  },
  turning: {
    animationName: {
      from: { transform: [{ rotate: '0deg' }] },
      '60%': { transform: [{ rotate: '360deg' }] },
      to: { transform: [{ rotate: '360deg' }] },
    },
    animationDuration: DURATION,
    animationTimingFunction: cubicBezier(0.65, 0, 0.2, 1),
    animationIterationCount: 'infinite',
  },
  letter: {
    animationName: {
      from: { opacity: 0, transform: [{ translateY: 12 }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    },
    animationDuration: 700,
    animationTimingFunction: settle,
    animationFillMode: 'both',
  },
});
