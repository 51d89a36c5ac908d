import { networkInfo } from '../network';
import { getIsOnline } from '../network/getIsOnline';
import { announceUpload } from './announce';
import { transfer } from './transfer';
import type { Upload, UploadOutcome } from './types';

/** Milliseconds before a broken transfer is repeated: time for the phone to see that it is offline. */
const REPEAT_PAUSE = 1000;

const running = new Map<string, AbortController>();

/** Ends when `start` says so, or at the signal. `start` gives its own clean-up. */
const wait = async (signal: AbortSignal, start: (end: () => void) => () => void) => {
  let cleanUp = () => {};
  await new Promise<void>(end => {
    if (signal.aborted) {
      end();
    }
    signal.addEventListener('abort', () => end());
    cleanUp = start(end);
  });
  cleanUp();
};

const pause = (signal: AbortSignal) =>
  wait(signal, end => {
    const timer = setTimeout(end, REPEAT_PAUSE);
    return () => clearTimeout(timer);
  });

/** Says whether the network had to be waited for. */
const waitForNetwork = async (signal: AbortSignal) => {
  let wasOffline = false;
  await wait(signal, end =>
    networkInfo.subscribe(record => {
      if (getIsOnline(record)) {
        end();
      } else {
        wasOffline = true;
      }
    }),
  );
  return wasOffline;
};

const send = async (
  upload: Upload,
  onProgress: (percent: number) => void,
  signal: AbortSignal,
): Promise<UploadOutcome> => {
  let repeatsLeft = 1;
  while (!signal.aborted) {
    try {
      return { kind: 'completed', ...(await transfer(upload, onProgress, signal)) };
    } catch (error) {
      await pause(signal);
      // To be without a network is no failure of the upload.
      const wasOffline = await waitForNetwork(signal);
      if (!signal.aborted && !wasOffline && repeatsLeft-- === 0) {
        return { kind: 'failed', error: error instanceof Error ? error.message : String(error) };
      }
    }
  }
  return { kind: 'cancelled' };
};

/** Never fails. A transfer that breaks is repeated once, and waits while there is no network. */
export const runUpload = async (upload: Upload, onProgress: (percent: number) => void) => {
  const controller = new AbortController();
  running.set(upload.id, controller);
  const announceEnd = announceUpload(upload);
  const outcome = await send(upload, onProgress, controller.signal);
  running.delete(upload.id);
  announceEnd(outcome);
  return outcome;
};

/** Does nothing for an upload that has ended, or that an earlier run of the app started. */
export const cancelUpload = (id: string) => running.get(id)?.abort();
