/** The longest that a task waits for a quiet moment, in milliseconds. */
const LONGEST_WAIT = 1000;

/** Runs a task once nothing is being drawn or moved. Gives the way to call it off. */
export const whenIdle = (run: () => void) => {
  // Some browsers know no quiet moments.
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(run, LONGEST_WAIT / 5);
    return () => clearTimeout(timer);
  }
  const task = requestIdleCallback(run, { timeout: LONGEST_WAIT });
  return () => cancelIdleCallback(task);
};
