/** What a phone has stored on each side of the intro's split, at the border between them. */
export const INTRO_WALL = { '@state/intro': { introState: 'SHOW_SIGNUP', randomNumber: 49 } };
export const NO_INTRO = { '@state/intro': { introState: 'SHOW_SIGNUP', randomNumber: 50 } };
