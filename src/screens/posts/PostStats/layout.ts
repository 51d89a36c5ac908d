/** Height of the panel that stays at the bottom. */
export const SUMMARY_HEIGHT = 150;
/** How much of the sheet and the panel shows while the sheet is down. */
export const VISIBLE_HEADER_HEIGHT = 290;
/** Where the sheet rests halfway up. */
export const DEFAULT_SCROLL_POSITION = 300;
