/** A browser has no native animations. */
export const setAnimationsEnabled = (_isEnabled: boolean) => {};
