import type { MediaLibrary } from './types';

/** A browser's gallery is its folder for downloads, into which a page can't look. */
export const mediaLibrary: MediaLibrary = {
  save: async ({ uri, name }) => {
    const link = document.createElement('a');
    link.href = uri;
    link.download = name;
    link.click();
  },
  listNewest: async () => [],
};
