/** 1500 becomes "1.5k", two million "2m". A missing count is an empty text. */
export const getRoundNumber = (value: number | null | undefined): string => {
  if (value === undefined) {
    return '';
  }
  const count = value ?? 0;
  if (count < 1000) {
    return String(count);
  }
  const [unit, suffix] = count < 1_000_000 ? [1000, 'k'] : [1_000_000, 'm'];
  return `${Math.round((count / unit) * 10) / 10}${suffix}`;
};
