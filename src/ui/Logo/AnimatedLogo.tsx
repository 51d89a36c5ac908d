import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Animated, Easing, timing, useAnimatedValue } from '@/platform/animated';
import { Shape } from '@/platform/shape';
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
    if (!isPlaying || isLooping) {
      return;
    }
    const timer = setTimeout(end, DURATION);
    return () => clearTimeout(timer);
  }, [isPlaying, isLooping]);

  const { mark, letters } = useMotion(isPlaying);
  return (
    <View style={styles.logo} role="img" accessibilityLabel="Ostivan">
      <Animated.View style={mark}>
        <Shape
          path={MARK}
          canvas={[0, 0, 100, 100]}
          width={MARK_SIZE}
          height={MARK_SIZE}
          fill={COLORS.light}
        />
      </Animated.View>
      <View style={styles.name}>
        {NAME.map((letter, index) => (
          <Animated.View key={letter} style={[StyleSheet.absoluteFill, letters[index]]}>
            <Shape
              path={letter}
              canvas={[0, 0, WIDTH, NAME_HEIGHT]}
              width={WIDTH}
              height={NAME_HEIGHT}
              fill={COLORS.light}
            />
          </Animated.View>
        ))}
      </View>
    </View>
  );
}

const settle = Easing.bezier(0.22, 1, 0.36, 1);
const swing = Easing.bezier(0.65, 0, 0.2, 1);
/** The mark turns in the first part of each round and then rests. */
const turnAndRest = (time: number) => swing(Math.min(1, time / 0.6));

function useMotion(isPlaying: boolean) {
  const turn = useAnimatedValue(0);
  const rise = useAnimatedValue(0);
  const [letters] = useState(() => NAME.map(() => new Animated.Value(0)));

  useEffect(() => {
    if (!isPlaying) {
      return;
    }
    // Nothing waits for these to end: the turning never does.
    const once = { toValue: 1, easing: settle, isInteraction: false };
    const round = { toValue: 1, easing: turnAndRest, isInteraction: false };
    const motion = [
      Animated.loop(timing(turn, { ...round, duration: DURATION })),
      timing(rise, { ...once, duration: 900, delay: 150 }),
      ...letters.map((letter, index) =>
        timing(letter, { ...once, duration: 700, delay: 650 + 70 * index }),
      ),
    ];
    for (const part of motion) {
      part.start();
    }
    return () => {
      for (const part of motion) {
        part.stop();
      }
    };
  }, [isPlaying, turn, rise, letters]);

  const [styles] = useState(() => ({
    mark: { transform: [{ translateY: between(rise, 0, -RISE) }, { rotate: degrees(turn) }] },
    letters: letters.map(letter => ({
      opacity: letter,
      transform: [{ translateY: between(letter, 12, 0) }],
    })),
  }));
  return styles;
}

const between = (value: Animated.Value, from: number, to: number) =>
  value.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

const degrees = (value: Animated.Value) =>
  value.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });

const styles = StyleSheet.create({
  logo: { width: WIDTH, height: 140, alignItems: 'center', justifyContent: 'center' },
  name: { position: 'absolute', bottom: 8, width: WIDTH, height: NAME_HEIGHT },
});
