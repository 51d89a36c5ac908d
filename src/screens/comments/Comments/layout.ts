import { screenHeight } from '@/config/screen';

/** The most that the thread, or the mention picker, takes of the screen. */
export const BODY_HEIGHT = 0.4 * screenHeight;

export const AVATAR_SIZE = 32;

/** From a row's left edge to its bubble. A reply is set in by as much. */
export const INDENT = 56;
