import type { RouteParams } from '@/routes/params';

export type Size = { width: number; height: number };

/**
 * The largest size within `box` that keeps the picture's ratio. Of a picture whose ratio is not
 * known it is the whole box, into which the picture then fits itself.
 */
export const fitPicture = (
  { width, height, imageRatio }: Omit<RouteParams<'EnlargedImage'>, 'source'>,
  box: Size,
): Size => {
  const ratio = width && height ? width / height : Number(imageRatio);
  if (!Number.isFinite(ratio) || ratio <= 0) {
    return box;
  }
  const shownWidth = Math.min(box.width, box.height * ratio);
  return { width: shownWidth, height: shownWidth / ratio };
};
