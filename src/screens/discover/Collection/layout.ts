/** The cover below the top inset, and how far the header slides away. */
export const COVER_HEIGHT = 96;
/** The row of chips. */
export const LIST_HEIGHT = 50;
