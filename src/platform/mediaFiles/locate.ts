/**
 * Where a file is now. iOS moves the app's folders at every update, so the stored address of a
 * queued clip names a "Documents" that is gone.
 */
export const locate = (uri: string) => {
  const name = /\/Documents\/([^/]+)$/.exec(uri)?.[1];
  if (!name) {
    return uri;
  }
  const { File, Paths }: typeof import('expo-file-system') = require('expo-file-system');
  return new File(Paths.document, name).uri;
};
