/** Nothing where the length is unknown, which servers and phones tell as 0, -1 or not at all. */
export const getPercent = (written: number, total: number) =>
  total > 0 ? Math.min(100, Math.round((100 * written) / total)) : undefined;
