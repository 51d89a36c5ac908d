/** Colours the page behind everything that the app draws. */
export const setWindowBackground = (color: string) => {
  document.body.style.backgroundColor = color;
};
