import { withDriver } from './driver';

export { Animated, Easing } from 'react-native';
export { useAnimatedValue } from './useAnimatedValue';

/** Animations on the native driver, which supports only transforms and opacity. */
export const { timing, spring } = withDriver(true);
