/** "SUMMER dresses" becomes "Summer dresses". */
export const capitalize = (text: string) =>
  text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase();
