import { getPercent } from './percent';
import type { Download } from './types';

/** Milliseconds without an answer or a byte after which a download has failed. */
const TIMEOUT = 60_000;
/** The browser may still be writing the file when it has long been handed over. */
const KEPT_FOR = 40_000;

export const download: Download = async ({ url, name, onProgress }) => {
  const abort = new AbortController();
  let timer = setTimeout(() => abort.abort(), TIMEOUT);
  try {
    const answer = await fetch(url, { signal: abort.signal });
    if (!answer.ok || !answer.body) {
      throw new Error(`The download was answered with ${answer.status}`);
    }
    const total = Number(answer.headers.get('Content-Length'));
    const reader = answer.body.getReader();
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let written = 0;
    for (;;) {
      const { done, value } = await reader.read();
      if (done) {
        break;
      }
      clearTimeout(timer);
      timer = setTimeout(() => abort.abort(), TIMEOUT);
      parts.push(value);
      written += value.length;
      const percent = getPercent(written, total);
      if (percent !== undefined) {
        onProgress(percent);
      }
    }
    const type = answer.headers.get('Content-Type') ?? undefined;
    const uri = URL.createObjectURL(new Blob(parts, { type }));
    const remove = async () => {
      setTimeout(() => URL.revokeObjectURL(uri), KEPT_FOR);
    };
    return { uri, name, remove };
  } finally {
    clearTimeout(timer);
  }
};
