/** Phones have no mouse. */
export const letMouseScroll = () => {};
