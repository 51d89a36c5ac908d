import type { Picture } from './types';

export const createCanvas = (width: number, height: number) => {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  if (!context) {
    throw new Error('The browser gave no canvas');
  }
  return context;
};

export const toPicture = async (canvas: HTMLCanvasElement, quality?: number): Promise<Picture> => {
  const file = await new Promise<Blob | null>(done => canvas.toBlob(done, 'image/jpeg', quality));
  if (!file) {
    throw new Error('The picture could not be written');
  }
  return { uri: URL.createObjectURL(file), width: canvas.width, height: canvas.height, file };
};
