/** Browsers have no haptics. */
export const tick = () => {};
