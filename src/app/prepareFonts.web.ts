import { loadFonts } from '@/theme/loadFonts';

/** In a browser texts change when their font arrives: nothing waits. */
export const prepareFonts = async () => {
  void loadFonts();
};
