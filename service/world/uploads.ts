import { newId } from '../builders/ids';
import type { MediaFile } from '../http/media';

/** Pictures and videos that customers sent. They are gone when the service ends. */
export const createUploads = () => {
  const files = new Map<string, MediaFile>();
  return {
    /** Gives the file's address, without an extension as for every picture. */
    async keep(file: Blob) {
      const name = `uploads/${newId('file')}`;
      files.set(name, { bytes: Buffer.from(await file.arrayBuffer()), type: file.type });
      return `/media/${name}`;
    },
    find: (name: string) => files.get(name),
  };
};

export type Uploads = ReturnType<typeof createUploads>;
