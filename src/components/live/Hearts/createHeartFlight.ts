import { screenHeight } from '@/config/screen';
import { Animated, Easing, timing } from '@/platform/animated';

type Flight = {
  /** Points from where the heart rests: downwards, and to the right. */
  position: Animated.Value;
  positionX: Animated.Value;
  /** From 0 to 1 as the heart swells at the start, and as it bursts near the top. */
  bloom: Animated.Value;
  burst: Animated.Value;
  /** The heart stops so far below the top of the screen. */
  topInset: number;
  rightInset?: number;
  initialDelay?: number;
};

// Milliseconds. The first two are for the screen's whole height.
const RISE = 2800;
const BURST_AFTER = 2180;
const BURST = 2065;
const BLOOM = 600;

const easing = Easing.bezier(0.42, 0, 1, 1);

/** One heart's way up the screen. The values go on from where they are. */
export const createHeartFlight = ({
  position,
  positionX,
  bloom,
  burst,
  topInset,
  rightInset = 0,
  initialDelay: delay = 0,
}: Flight) => {
  const distance = screenHeight - 12 - topInset;
  const ratio = distance / screenHeight;
  const rise = { delay, duration: RISE * ratio, easing };
  return Animated.parallel([
    timing(bloom, { toValue: 1, delay, duration: BLOOM, easing: Easing.linear }),
    timing(position, { ...rise, toValue: -distance }),
    timing(positionX, { ...rise, toValue: rightInset }),
    timing(burst, {
      toValue: 1,
      delay: delay + BURST_AFTER * ratio,
      duration: BURST,
      easing: Easing.linear,
    }),
  ]);
};
