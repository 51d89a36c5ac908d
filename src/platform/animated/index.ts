import { Animated as Kit } from 'react-native';
import { withDriver } from './driver';

export { Easing } from 'react-native';
export { useAnimatedValue } from './useAnimatedValue';

export const Animated = Kit;
/** Motion that the phone's native side runs: only transforms and opacity can take part. */
export const { timing, spring } = withDriver(true);
