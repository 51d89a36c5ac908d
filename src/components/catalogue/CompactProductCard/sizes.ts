import { screenWidth } from '@/config/screen';

/** The texts below the picture of any compact card. */
export const PRODUCT_HEIGHT_BOTTOM = 80;

// A card in a slider.
const PRODUCT_WIDTH = screenWidth / 3;
const PRODUCT_HEIGHT_TOP = PRODUCT_WIDTH;
const PRODUCT_HEIGHT = PRODUCT_HEIGHT_TOP + PRODUCT_HEIGHT_BOTTOM;
export const ITEM_SIZE = { width: PRODUCT_WIDTH, height: PRODUCT_HEIGHT };
