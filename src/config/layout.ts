import { IS_IOS } from './build';
import { screenHeight } from './screen';

/** Height of a screen's header below the top inset. */
export const HEADER_HEIGHT = IS_IOS ? 44 : 56;
/** Height of the bottom bar above the bottom inset. */
export const TAB_BAR_HEIGHT = 50;

/** Distances from the top of the screen to the top edge of a sheet. */
export const TOP_OFFSET_MODAL = 100;
export const REDUCED_TOP_OFFSET_MODAL = 200;
export const FOLLOW_SCREEN_OFFSET = screenHeight - 280;
const HALF_SCREEN_OFFSET = screenHeight / 2;
export const HALF_SCREEN_NO_HEAD_OFFSET = HALF_SCREEN_OFFSET - HEADER_HEIGHT;
export const KLARNA_MODAL_OFFSET = screenHeight / 4;
/** Room for the buttons below the payment view. */
const BUTTON_SECTION_HEIGHT = 164;
export const KLARNA_MODAL_HEIGHT = screenHeight - KLARNA_MODAL_OFFSET - BUTTON_SECTION_HEIGHT;

/** What must follow a modal's opening or closing waits this many milliseconds. */
export const MODAL_ANIMATION_DURATION = 350;

/** Around the text field at the bottom of the comments and of the chat. */
export const INPUT_SECTION_PADDING = 8;
