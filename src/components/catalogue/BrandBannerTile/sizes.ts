import { screenWidth } from '@/config/screen';

const ITEM_WIDTH = screenWidth / 3;
export const ITEM_HEIGHT = 160;
export const BRAND_SIZE = { height: ITEM_HEIGHT, width: ITEM_WIDTH };
