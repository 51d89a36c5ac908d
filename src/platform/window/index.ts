import { setBackgroundColorAsync } from 'expo-system-ui';

/** Colours the window behind everything that the app draws, as it shows between two screens. */
export const setWindowBackground = (color: string) => {
  setBackgroundColorAsync(color).catch(() => {});
};
