import type { CropRectangle } from '@/platform/imageEditor/types';

export type Size = { width: number; height: number };

/** The picture's zoom, and how far its centre lies from the view's. */
export type Pose = { x: number; y: number; zoom: number };

export const INITIAL_IMAGE_SCALE = 1;
export const MIN_IMAGE_SCALE = 0.8;

/** The photo's size in the area at zoom 1. It overhangs at two sides at most. */
export const getCoverSize = (photo: Size, area: Size): Size => {
  const scale = Math.max(area.width / photo.width, area.height / photo.height);
  return { width: photo.width * scale, height: photo.height * scale };
};

/** The nearest pose in which the picture covers the area. */
export const settlePose = (pose: Pose, cover: Size, area: Size): Pose => {
  'worklet';
  const zoom = Math.max(pose.zoom, INITIAL_IMAGE_SCALE);
  const reachX = Math.max(0, cover.width * zoom - area.width) / 2;
  const reachY = Math.max(0, cover.height * zoom - area.height) / 2;
  return {
    x: Math.max(-reachX, Math.min(reachX, pose.x)),
    y: Math.max(-reachY, Math.min(reachY, pose.y)),
    zoom,
  };
};

/** The pixels of the photo that the area shows at this zoom. */
const getScaledSizeInArea = (photo: Size, area: Size, zoom: number): Size => {
  const toPixels = (length: number) => Math.max(1, Math.floor(length / zoom));
  return {
    width: toPixels(Math.min(photo.width, (photo.height * area.width) / area.height)),
    height: toPixels(Math.min(photo.height, (photo.width * area.height) / area.width)),
  };
};

/** What is to be seen of the photo, in whole pixels and never beyond its edges. */
export const calculateCropSize = (photo: Size, area: Size, pose: Pose): CropRectangle => {
  const size = getScaledSizeInArea(photo, area, pose.zoom);
  const getOffset = (side: keyof Size, shift: number) => {
    const room = photo[side] - size[side];
    const offset = Math.round(room / 2 - (shift * size[side]) / area[side]);
    return Math.max(0, Math.min(room, offset));
  };
  return { offset: { x: getOffset('width', pose.x), y: getOffset('height', pose.y) }, size };
};
