import { useEffect, useRef } from 'react';
import { Animated, Easing, timing, useAnimatedValue } from '@/platform/animated';

const EASE = Easing.bezier(0.42, 0, 1, 1);

type Options = {
  /** Milliseconds of one run. */
  duration?: number;
  easing?: (time: number) => number;
  min?: number;
  max?: number;
  /** The value to drive; it starts at `min`. */
  position?: Animated.Value;
  isRunning: boolean;
};

/** A value that runs from `min` to `max` again and again. A pause keeps its place. */
export const useAnimationLoop = ({
  duration = 1000,
  easing = EASE,
  min = 0,
  max = 1,
  position: given,
  isRunning,
}: Options) => {
  const own = useAnimatedValue(min);
  const position = given ?? own;
  const place = useRef(min);

  useEffect(() => {
    if (!isRunning) {
      return;
    }
    // Not an interaction: `InteractionManager` must not wait for a loop.
    const run = { toValue: max, duration, easing, isInteraction: false };
    const left = (max - place.current) / (max - min);
    const loop = Animated.loop(timing(position, run));
    const running =
      place.current === min
        ? loop
        : Animated.sequence([timing(position, { ...run, duration: left * duration }), loop]);
    running.start();
    return () => {
      position.stopAnimation(value => {
        place.current = value;
      });
      running.stop();
    };
  }, [isRunning, position, duration, easing, min, max]);
  return { position };
};
