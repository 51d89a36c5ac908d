/** On a phone a drag cancels the press under it by itself. */
export const swallowNextClick = () => {};

/** On a phone a press ends where it began. */
export const tieClicksToPresses = () => {};
