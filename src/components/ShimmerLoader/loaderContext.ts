import { createContext } from 'react';
import type { Animated } from 'react-native';

type LoaderState = {
  isLoading: boolean;
  /** Where the light band stands, in the loader's container. */
  animatedPosition?: Animated.AnimatedInterpolation<number>;
};

/** Without a loader above them, placeholders have loaded. */
export const LoaderContext = createContext<LoaderState>({ isLoading: false });
