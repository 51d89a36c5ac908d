/** A thumbnail's diameter. */
export const ITEM_SIZE = 48;
const MARGIN = 16;
/** A thumbnail's slot in the strip. */
export const ITEM_SIZE_WITH_MARGIN = ITEM_SIZE + MARGIN;
/** Width of the ring that tells how much of a video was watched. */
export const PROGRESS_WIDTH = 2;
