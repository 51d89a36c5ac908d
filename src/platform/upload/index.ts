import { announceUpload } from './announce';
import { transfer } from './transfer';
import type { Upload, UploadOutcome, Watcher } from './types';

const running = new Map<string, AbortController>();

const send = async (
  upload: Upload,
  { onProgress, waitForService }: Watcher,
  signal: AbortSignal,
): Promise<UploadOutcome> => {
  const aborted = new Promise<void>(end => signal.addEventListener('abort', () => end()));
  let repeatsLeft = 1;
  while (!signal.aborted) {
    try {
      return { kind: 'completed', ...(await transfer(upload, onProgress, signal)) };
    } catch (error) {
      // To be without a network is no failure of the upload.
      const hadToWait = await Promise.race([waitForService(), aborted]);
      if (!signal.aborted && !hadToWait && repeatsLeft-- === 0) {
        return { kind: 'failed', error: error instanceof Error ? error.message : String(error) };
      }
    }
  }
  return { kind: 'cancelled' };
};

/** Never fails. A transfer that breaks is repeated once, and waits while there is no service. */
export const runUpload = async (upload: Upload, watcher: Watcher) => {
  const controller = new AbortController();
  running.set(upload.id, controller);
  const announceEnd = announceUpload(upload);
  const outcome = await send(upload, watcher, controller.signal);
  running.delete(upload.id);
  announceEnd(outcome);
  return outcome;
};

/** Does nothing for an upload that has ended, or that an earlier run of the app started. */
export const cancelUpload = (id: string) => running.get(id)?.abort();
