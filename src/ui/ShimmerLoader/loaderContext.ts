import { createContext, type RefObject } from 'react';
import type { Animated, View } from 'react-native';

type LoaderState = {
  isLoading: boolean;
  container?: RefObject<View | null>;
  /** Where the light band stands, in the container. */
  animatedPosition?: Animated.AnimatedInterpolation<number>;
};

/** Without a loader above them, placeholders have loaded. */
export const LoaderContext = createContext<LoaderState>({ isLoading: false });
