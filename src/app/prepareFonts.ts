import { loadFonts } from '@/theme/loadFonts';

/** A phone's text keeps the font that it was first drawn with, so the app waits for them. */
export const prepareFonts = loadFonts;
