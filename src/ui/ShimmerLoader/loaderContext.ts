import { createContext, type RefObject } from 'react';
import type { Animated, ViewInstance } from 'react-native';

type LoaderState = {
  isLoading: boolean;
  container?: RefObject<ViewInstance | null>;
  /** Where the light band stands, in the container. */
  animatedPosition?: Animated.AnimatedInterpolation<number>;
};

/** Without a loader above them, placeholders have loaded. */
export const LoaderContext = createContext<LoaderState>({ isLoading: false });
