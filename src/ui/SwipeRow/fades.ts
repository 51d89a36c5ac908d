import { LayoutAnimation } from 'react-native';
import { type SharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Milliseconds. */
export const FADE_OUT_DURATION = 300;
/** The row slides aside before it fades. */
const FADE_OUT_DELAY = 200;

const fade = (opacity: SharedValue<number>, to: number, delay: number, onEnd: () => void) =>
  opacity.set(
    withDelay(
      delay,
      withTiming(to, { duration: FADE_OUT_DURATION }, isFinished => {
        if (isFinished) {
          scheduleOnRN(onEnd);
        }
      }),
    ),
  );

/** `onEnd` is not called when another animation of `opacity` interrupts this one. */
export const swipeableFadeOut = (opacity: SharedValue<number>, onEnd: () => void) =>
  fade(opacity, 0, FADE_OUT_DELAY, onEnd);

export const swipeableFadeIn = (
  opacity: SharedValue<number>,
  onEnd: () => void,
  { delay = 0 } = {},
) => fade(opacity, 1, delay, onEnd);

const swipeableDefaultAnimation = {
  duration: 280,
  create: { type: 'easeInEaseOut', property: 'opacity' },
  update: { type: 'easeInEaseOut' },
} as const;

/** The rows glide to where the next layout puts them. In a browser they just move. */
export const layoutAnimation = () => LayoutAnimation.configureNext(swipeableDefaultAnimation);
