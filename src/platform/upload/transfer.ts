import { locate } from '../mediaFiles/locate';
import type { Transfer } from './types';

/** iOS carries on in a background session. Android sends for as long as the app's process runs. */
export const transfer: Transfer = async (upload, onProgress, signal) => {
  const { File, UploadType }: typeof import('expo-file-system') = require('expo-file-system');
  const task = new File(locate(upload.uri)).createUploadTask(upload.url, {
    uploadType: UploadType.MULTIPART,
    sessionType: 'background',
    fieldName: upload.field,
    mimeType: upload.mimeType,
    headers: upload.headers,
    parameters: upload.parameters,
    signal,
    onProgress: ({ bytesSent, totalBytes }) => {
      if (totalBytes > 0) {
        onProgress((100 * bytesSent) / totalBytes);
      }
    },
  });
  try {
    const { status, body } = await task.uploadAsync();
    return { status, body };
  } finally {
    task.release();
  }
};
