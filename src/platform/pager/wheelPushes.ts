type Push = { deltaY: number; timeStamp: number };

/** Points that a wheel must turn before it means anything. */
const LEAST = 4;
const PAUSE = 150;
/**
 * A notched wheel's clicks are at least this many milliseconds apart; faster events are inertia.
 */
const CLICK = 40;

const STEPS: Readonly<Record<string, 1 | -1>> = {
  ArrowDown: 1,
  PageDown: 1,
  ' ': 1,
  ArrowUp: -1,
  PageUp: -1,
};

export const getStepOfKey = (key: string) => STEPS[key];

/**
 * Tells each push of a wheel or a trackpad from the inertia that follows it. Returns the direction
 * for a new push.
 */
export const createPushReader = () => {
  let last = { size: 0, time: Number.NEGATIVE_INFINITY };
  return ({ deltaY, timeStamp }: Push): 1 | -1 | undefined => {
    const size = Math.abs(deltaY);
    const gap = timeStamp - last.time;
    const isNew =
      gap > PAUSE || (gap >= CLICK && size >= last.size) || size > 1.5 * last.size + LEAST;
    last = { size, time: timeStamp };
    return isNew && size >= LEAST ? (deltaY > 0 ? 1 : -1) : undefined;
  };
};
