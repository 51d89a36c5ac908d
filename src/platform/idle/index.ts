/** The longest that a task waits for idle time, in milliseconds. */
const LONGEST_WAIT = 1000;

/** Runs a task once the app is idle. Returns a function that cancels it. */
export const whenIdle = (run: () => void) => {
  // Some browsers lack `requestIdleCallback`.
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(run, LONGEST_WAIT / 5);
    return () => clearTimeout(timer);
  }
  const task = requestIdleCallback(run, { timeout: LONGEST_WAIT });
  return () => cancelIdleCallback(task);
};
