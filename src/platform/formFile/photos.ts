import type { MediaFile } from './types';

export const getFileName = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** A taken, picked or cropped picture as the part of a form. */
export const normalizePhoto = ({
  uri,
  mime,
  file,
}: {
  uri: string;
  mime?: string;
  file?: Blob;
}): MediaFile => ({
  uri,
  name: getFileName(uri).toLowerCase(),
  type: mime || 'image/jpeg',
  ...(file && { file }),
});
