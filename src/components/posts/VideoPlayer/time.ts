/** Whole seconds; none for a missing time. */
export const milisecondsToSeconds = (milliseconds = 0) => Math.trunc(milliseconds / 1000);
