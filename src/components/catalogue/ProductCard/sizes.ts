import { screenWidth } from '@/config/screen';
import { ITEM_WIDTH_WIDE } from '@/config/tiles';

export const PRODUCT_ITEM_HEIGHT = 350;
export const PRODUCT_ITEM_WIDTH = ITEM_WIDTH_WIDE;

/** A card in a row that scrolls sideways. */
export const SMALL_PRODUCT_SLIDE_SIZE = { height: 228, width: Math.floor(screenWidth / 3) };
