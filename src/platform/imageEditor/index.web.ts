import { createCanvas, toPicture } from './canvas.web';
import type { EditImage } from './types';

export const editImage: EditImage = async (uri, { crop, maxWidth, quality, includeBase64 }) => {
  const image = Object.assign(new Image(), { src: uri });
  await image.decode();
  const { x, y } = crop?.offset ?? { x: 0, y: 0 };
  const { width, height } = crop?.size ?? image;
  const scale = Math.min(1, (maxWidth ?? width) / width);
  const context = createCanvas(Math.round(width * scale), Math.round(height * scale));
  const { canvas } = context;
  // JPEG would turn what is transparent black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(image, x, y, width, height, 0, 0, canvas.width, canvas.height);
  return {
    ...(await toPicture(canvas, quality)),
    data: includeBase64 ? canvas.toDataURL('image/jpeg', quality).split(',')[1] : undefined,
  };
};
