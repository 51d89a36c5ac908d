import { withDriver } from './driver';

export { Animated, Easing } from 'react-native';
export { useAnimatedValue } from './useAnimatedValue';

/** Motion that the phone's native side runs: only transforms and opacity can take part. */
export const { timing, spring } = withDriver(true);
