/** The knob travels the slider's width less this. */
export const KNOB_WIDTH = 20;
export const PROGRESS_HEIGHT = 3;
/** Width of the tint over the hump's outline, were the knob at the slider's full width. */
export const ANIMATED_LINE_WIDTH = 90;
