import { screenWidth } from '@/config/screen';

const SCREEN_MARGIN_HORIZONTAL = 3;
export const ITEM_MARGIN_HORIZONTAL = 2;
export const ITEM_HEIGHT = 161;
export const ITEM_MARGIN_BOTTOM = 4;

/** From the screen's edge to a tile. */
export const SIDE_INSET = SCREEN_MARGIN_HORIZONTAL + ITEM_MARGIN_HORIZONTAL;

/** The one department that takes both columns. */
export const HIGHLIGHTED_ITEM = {
  width: screenWidth - 2 * SIDE_INSET,
  height: 157,
  marginTop: 4,
  marginBottom: 8,
  marginHorizontal: SIDE_INSET,
  borderRadius: 10,
};
