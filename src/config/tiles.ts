import { screenWidth } from './screen';

// The grids of two columns, in points. Each tile has its separator on both sides.

export const HORIZONTAL_SEPARATOR_WIDTH = 2;
export const VERTICAL_SEPARATOR_HEIGHT = 4;
export const ITEM_WIDTH_WIDE = screenWidth / 2 - 6;
export const ITEM_HEIGHT_WIDE = 280;
export const TILE_RADIUS = 8;
