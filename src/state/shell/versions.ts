const toNumbers = (version: string) =>
  version.split('.').map(part => Number.parseInt(part, 10) || 0);

/** Compares two version texts part by part: "1.9" is older than "1.10", and "2" is "2.0.0". */
export const isOlderVersion = (version: string, than: string) => {
  const own = toNumbers(version);
  const other = toNumbers(than);
  for (let i = 0; i < Math.max(own.length, other.length); i++) {
    const difference = (own[i] ?? 0) - (other[i] ?? 0);
    if (difference !== 0) {
      return difference < 0;
    }
  }
  return false;
};
