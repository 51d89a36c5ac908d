/** A browser has no motor of its own to tick with. */
export const tick = () => {};
