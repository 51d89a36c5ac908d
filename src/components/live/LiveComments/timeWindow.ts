/** The first millisecond of a show. */
export const MIN_TS = 1;
/** The length of a window, in seconds and in milliseconds. */
export const REFETCH_S = 2;
export const REFETCH_TS = 1000 * REFETCH_S;

/** The stretch of a recording in which a position lies: 1 to 2000 ms, 2001 to 4000 ms, and so on. */
export const getStreamTimeWindow = (position: number) => {
  const streamSeconds = Math.trunc(position / 1000);
  const timestampFrom = 1000 * (streamSeconds - (streamSeconds % REFETCH_S)) + MIN_TS;
  return { streamSeconds, timestampFrom, timestampTo: timestampFrom + REFETCH_TS - 1 };
};
