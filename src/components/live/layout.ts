import { screenHeight } from '@/config/screen';

// The rail of products, in points.

/** A product's picture, and the host's in the title line. */
export const ITEM_SIZE = 56;
export const ITEM_WIDTH = 80;
/** Above and below each row. */
export const MARGIN_SIZE = 6;
export const ITEM_SIZE_WITH_MARGIN = ITEM_SIZE + 2 * MARGIN_SIZE;
export const WRAPPER_WIDTH = 80;
export const WRAPPER_HEIGHT = 0.45 * screenHeight;
export const TICK_WRAPPER_SIZE = 14;
export const TICK_SIZE = 10.5;
export const RAIL_BUTTON_HEIGHT = 24;
/** Below the rail, and at both ends of its list. */
export const RAIL_BOTTOM = 20;
export const RAIL_PADDING = 8;

export const LONG_PRESS_DURATION_MS = 500;

export const COMMENT_BAR_HEIGHT = 50;
