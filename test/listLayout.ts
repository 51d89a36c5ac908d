/** Jest lays nothing out. To FlashList a list is this large, with rows and grid tiles this high. */
export const LIST = { x: 0, y: 0, width: 390, height: 800 };
const ROW_HEIGHT = 100;
const TILE_HEIGHT = 200;

export const measureParentSize = () => LIST;
export const measureFirstChildLayout = () => LIST;
export const measureItemLayout = (_view: unknown, { width } = LIST) => ({
  ...LIST,
  width,
  height: width < LIST.width ? TILE_HEIGHT : ROW_HEIGHT,
});
