import type { EditImage } from './types';

export const editImage: EditImage = async (uri, { crop, maxWidth, quality, includeBase64 }) => {
  const { ImageManipulator, SaveFormat }: typeof import('expo-image-manipulator') =
    require('expo-image-manipulator');
  const context = ImageManipulator.manipulate(uri);
  try {
    if (crop) {
      context.crop({ originX: crop.offset.x, originY: crop.offset.y, ...crop.size });
    }
    let image = await context.renderAsync();
    if (maxWidth && image.width > maxWidth) {
      const full = image;
      image = await context.resize({ width: maxWidth }).renderAsync();
      full.release();
    }
    const { base64, ...picture } = await image.saveAsync({
      format: SaveFormat.JPEG,
      compress: quality,
      base64: includeBase64,
    });
    image.release();
    return { ...picture, data: base64 };
  } finally {
    context.release();
  }
};
