/** Routes take callbacks by design, and the navigation's state is never stored. */
const CALLBACK_IN_PARAMS = 'Non-serializable values were found in the navigation state';

/** Nothing else moves with iOS's keyboard as a part of it. */
const BAR_OVER_KEYBOARD = 'InputAccessoryView is deprecated';

/** What `index.ts` keeps out of LogBox. */
export const KNOWN_ON_PHONES = [CALLBACK_IN_PARAMS, BAR_OVER_KEYBOARD];

/** Jest has no native views, so Reanimated finds no tag for a list. The phones' walk has them. */
const NO_VIEW_TAG = '[Reanimated] animatedRef is not initialized';

/** A hidden tab is frozen by a promise that never settles, so there is nothing to await. */
const FROZEN_IN_ACT = 'A component suspended inside an `act` scope';

const KNOWN = [...KNOWN_ON_PHONES, NO_VIEW_TAG, FROZEN_IN_ACT];

const unlessKnown =
  (write: typeof console.warn): typeof write =>
  (...parts) => {
    if (!KNOWN.some(start => String(parts[0]).startsWith(start))) {
      write(...parts);
    }
  };

/** Keeps these, which tell of no fault, out of Jest's output. */
export const hideKnownWarnings = () => {
  const { warn, error } = console;
  Object.assign(console, { warn: unlessKnown(warn), error: unlessKnown(error) });
};
