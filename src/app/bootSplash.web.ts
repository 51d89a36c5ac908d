/** A browser shows the page as it comes. */
export const keepBootSplash = () => {};

export const hideBootSplash = async () => {};
