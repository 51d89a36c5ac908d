import { DownloadTask, File, Paths } from 'expo-file-system';
import { getPercent } from './percent';
import type { Download } from './types';

/** expo-file-system gives up after 60 seconds without a response, or without a further byte. */
export const download: Download = async ({ url, name, onProgress }) => {
  const target = new File(Paths.cache, name);
  const task = new DownloadTask(url, target, {
    // In iOS's background session, the default, a download without a connection waits for days.
    sessionType: 'foreground',
    onProgress: ({ bytesWritten, totalBytes }) => {
      const percent = getPercent(bytesWritten, totalBytes);
      if (percent !== undefined) {
        onProgress(percent);
      }
    },
  });
  await task.downloadAsync();
  return { uri: target.uri, name, remove: async () => target.delete() };
};
