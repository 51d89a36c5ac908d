import { COLORS } from '@/theme/colors';
import { setTheme } from '@/theme/theme';

/** Points, for the rows of every list of the Cart tab. */
export const ITEM_HEIGHT = 112;
export const ITEM_SEPARATOR_HEIGHT = 1;

/** The labels and buttons at a card's right edge. */
export const CHIP = { width: 88, height: 20, borderRadius: 4 } as const;
export const CHIP_GAP = 8;
export const CHIP_EDGE = `${COLORS.grey6}33`;

export const CARD_COLOR = setTheme(COLORS.grey33, COLORS.containerBackground);
