export const SEARCH_FILTER_HEIGHT = 40;
export const SEARCH_FILTER_HORIZONTAL_MARGIN = 16;
/** Height of a tab. */
export const HEIGHT = 36;
/** The header below the top inset: the search row and the tabs. */
export const HEADER_TOTAL_PADDING_TOP = SEARCH_FILTER_HEIGHT + HEIGHT;
/** The height of the row of chips. */
export const FILTER_SLIDER_HEIGHT = 44;

export const FILTER_BUTTON_WIDTH = 91;
export const FILTER_BUTTON_HEIGHT = 40;
const FILTER_BUTTON_LEFT_MARGIN = 8;
export const FILTER_BUTTON_BOTTOM_MARGIN = 8;
/** What the search row and the chips leave free at their right, besides the screen's margin. */
export const FILTER_BUTTON_ROOM = FILTER_BUTTON_WIDTH + FILTER_BUTTON_LEFT_MARGIN;
