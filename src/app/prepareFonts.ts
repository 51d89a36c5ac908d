import { loadFonts } from '@/theme/loadFonts';

/** Native text keeps the font of its first render, so the app waits for the fonts to load. */
export const prepareFonts = loadFonts;
