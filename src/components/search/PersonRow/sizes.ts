export const AVATAR_SIZE = 80;
/** Between the person and their looks. */
export const AVATAR_MARGIN = 16;
/** Below each row. */
export const ITEM_MARGIN = 16;
