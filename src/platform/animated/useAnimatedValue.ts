import { useState } from 'react';
import { Animated } from './base';

/** One animated value for the component's life. */
export const useAnimatedValue = (initial: number) => {
  const [value] = useState(() => new Animated.Value(initial));
  return value;
};
