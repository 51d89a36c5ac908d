import { overlayScale, rawTagSize } from '@/config/capture';
import { HEADER_HEIGHT, TAB_BAR_HEIGHT } from '@/config/layout';
import type { Size } from './cropGeometry';

/** The photo, fitted to the screen's width. */
const getImageSize = (photo: Size, screen: Size): Size => ({
  width: screen.width,
  height: (photo.height * screen.width) / photo.width,
});

/** The area in which tags are measured, and the factor from the preview's units to that area's. */
export const getOverlaySize = (photo: Size, screen: Size) => {
  const scale = Math.min(1, getImageSize(photo, screen).height / screen.height) * overlayScale;
  return { overlaySize: { width: screen.width * scale, height: screen.height * scale }, scale };
};

/** In percent of the size, and no nearer to either edge than the margin. */
const getPercentageCoordinate = (size: number, position: number, margin: number) => {
  const highest = size - margin;
  return (Math.min(highest, Math.max(margin, position)) / size) * 100;
};

export const getPercentageCoordinateX = (width: number, x: number, scale: number) =>
  getPercentageCoordinate(width, x * scale, rawTagSize * scale);

/** The upper half keeps the distance of the tab bar, and the lower half that of the header. */
export const getPercentageCoordinateY = (
  height: number,
  y: number,
  scale: number,
  bottomInset: number,
  topInset: number,
) => {
  const bar = y * scale < height / 2 ? bottomInset + TAB_BAR_HEIGHT : topInset + HEADER_HEIGHT;
  return getPercentageCoordinate(height, y * scale, (bar + rawTagSize) * scale);
};
