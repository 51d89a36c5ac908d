/** On a phone a drag cancels the press under it by itself. */
export const swallowNextClick = () => {};
