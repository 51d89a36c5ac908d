import type { MediaLibrary } from './types';

/** A browser's gallery is its folder for downloads, which needs no permission. */
export const mediaLibrary: MediaLibrary = {
  getSavePermission: async () => 'granted',
  requestSavePermission: async () => 'granted',
  saveVideo: async ({ uri, name }) => {
    const link = document.createElement('a');
    link.href = uri;
    link.download = name;
    link.click();
  },
};
