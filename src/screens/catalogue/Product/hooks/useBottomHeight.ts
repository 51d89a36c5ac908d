const BASE_BOTTOM_CONTENT_HEIGHT = 284;
const INFO_BOTTOM_CONTENT_HEIGHT = 50;
const COLORS_BOTTOM_CONTENT_HEIGHT = 32;

/** The room for the details below the gallery. The two together fill the sheet. */
export const useBottomHeight = ({ hasInfo, hasColors }: { hasInfo: boolean; hasColors: boolean }) =>
  BASE_BOTTOM_CONTENT_HEIGHT +
  (hasInfo ? INFO_BOTTOM_CONTENT_HEIGHT : 0) +
  (hasColors ? COLORS_BOTTOM_CONTENT_HEIGHT : 0);
