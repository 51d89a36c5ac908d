import { screenHeight } from '@/config/screen';

// Points. Most are of the rail of products.

/** A product's picture in the rail, and the host's in the header. */
export const ITEM_SIZE = 56;
export const ITEM_WIDTH = 80;
/** Above and below each product of the rail. */
export const MARGIN_SIZE = 6;
export const ITEM_SIZE_WITH_MARGIN = ITEM_SIZE + 2 * MARGIN_SIZE;
export const WRAPPER_WIDTH = 80;
export const WRAPPER_HEIGHT = 0.45 * screenHeight;
export const TICK_WRAPPER_SIZE = 14;
export const TICK_SIZE = 10.5;
export const RAIL_BUTTON_HEIGHT = 24;
/** Below the rail. */
export const RAIL_BOTTOM = 20;
/** At both ends of the rail's list. */
export const RAIL_PADDING = 8;

export const LONG_PRESS_DURATION_MS = 500;

export const COMMENT_BAR_HEIGHT = 50;

/** For the controls over a show's picture. */
export const middleLayerStyle = { zIndex: 1 } as const;
/** For what covers the controls. */
export const topLayerStyle = { zIndex: 2 } as const;
