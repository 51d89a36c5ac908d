/** Digits of the code that is texted to a phone. */
export const PIN_COUNT = 4;
/** Points beside the button of the verification screen. */
export const CONTENT_SPACING = 20;
