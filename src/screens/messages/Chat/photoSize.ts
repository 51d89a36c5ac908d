import type { ChatMessageRecord } from '@/api/records/messages';
import { screenHeight, screenWidth } from '@/config/screen';

/** For a photo whose size is unknown, and the least that one is drawn at. */
const DEFAULT_IMAGE_WIDTH = 120;
const DEFAULT_IMAGE_HEIGHT = 160;
const MAX_IMAGE_WIDTH = 0.8 * screenWidth;
const MAX_IMAGE_HEIGHT = screenHeight / 3;

const limit = (value: number, least: number, most: number) =>
  Math.min(Math.max(value, least), most);
const readSide = (side = 0) => (side > 0 ? side : undefined);

/** The longer side is fixed; the other is null, and follows from the ratio. */
export const getPhotoSize = (metadata: ChatMessageRecord['metadata']) => {
  const width = readSide(metadata?.width) ?? DEFAULT_IMAGE_WIDTH;
  const height = readSide(metadata?.height) ?? DEFAULT_IMAGE_HEIGHT;
  const imageRatio = Number((width / height).toFixed(2));
  return imageRatio >= 1
    ? { imageRatio, width: limit(width, DEFAULT_IMAGE_WIDTH, MAX_IMAGE_WIDTH), height: null }
    : { imageRatio, width: null, height: limit(height, DEFAULT_IMAGE_HEIGHT, MAX_IMAGE_HEIGHT) };
};
