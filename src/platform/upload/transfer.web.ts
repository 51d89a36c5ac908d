import { UPLOAD_TIMEOUT } from '@/config/video';
import { getFileName } from '../formFile/photos';
import { readFile } from '../mediaFiles/clips.web';
import type { Transfer } from './types';

/** `fetch` tells nothing of how much it has sent. */
export const transfer: Transfer = async (upload, onProgress, signal) => {
  const { file } = await readFile(upload.uri);
  signal.throwIfAborted();
  const form = new FormData();
  for (const [name, value] of Object.entries(upload.parameters)) {
    form.append(name, value);
  }
  form.append(upload.field, new Blob([file], { type: upload.mimeType }), getFileName(upload.uri));

  return new Promise((answer, fail) => {
    const request = new XMLHttpRequest();
    request.open('POST', upload.url);
    request.timeout = UPLOAD_TIMEOUT;
    for (const [name, value] of Object.entries(upload.headers)) {
      request.setRequestHeader(name, value);
    }
    request.upload.onprogress = ({ loaded, total }) => total && onProgress((100 * loaded) / total);
    request.onload = () => answer({ status: request.status, body: request.responseText });
    for (const ending of ['error', 'timeout', 'abort']) {
      request.addEventListener(ending, () => fail(new Error(`The upload ended with: ${ending}`)));
    }
    signal.addEventListener('abort', () => request.abort());
    request.send(form);
  });
};
