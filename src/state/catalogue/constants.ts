/** A page of a brand's posts or products. */
export const FETCH_ITEMS_LIMIT = 20;

/** Entries in a preview: of related posts, similar products or similar brands. */
export const ITEMS_PREVIEW_LIMIT = 10;
