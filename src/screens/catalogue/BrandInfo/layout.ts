import { COLORS } from '@/theme/colors';

/** The room above the sheet, in which the picture shows. */
export const TOP_PADDING = 398;
export const SHEET_COLOR = COLORS.grey19;
export const SIDE = 16;
