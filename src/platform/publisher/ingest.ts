import { makeUuid } from '@/utils/uuid';
import type { Retries } from './types';

/** Milliseconds after which a post without an answer counts as lost. */
const TIMEOUT = 10_000;

export type Segment = { bytes: ArrayBuffer; seconds: number };

type Options = Retries & {
  url: string;
  /** Ends everything. Nothing is told after it. */
  signal: AbortSignal;
  onAccepted(): void;
  /** A post failed, and will be tried again. */
  onStalled(): void;
  onFailed(error: unknown): void;
};

/** Posts what one encoder makes, a take, to an HTTP ingest: in order, and each piece until taken. */
export const createIngest = ({ url, signal, maxRetry, retryTime, ...events }: Options) => {
  const take = `${url}/${makeUuid()}`;
  let count = 0;
  let queue = Promise.resolve();
  let hasFailed = false;
  const isOver = () => hasFailed || signal.aborted;

  const post = async (name: string, body: ArrayBuffer) => {
    const request = new AbortController();
    const abort = () => request.abort();
    const timer = setTimeout(abort, TIMEOUT);
    signal.addEventListener('abort', abort);
    const headers = { 'content-type': 'video/mp4' };
    const response = await fetch(`${take}/${name}`, {
      method: 'POST',
      headers,
      body,
      signal: request.signal,
    }).catch(() => undefined);
    clearTimeout(timer);
    signal.removeEventListener('abort', abort);
    return response;
  };

  const deliver = async (name: string, body: ArrayBuffer) => {
    for (let retries = 0; !isOver(); retries++) {
      const response = await post(name, body);
      if (isOver() || response?.ok) {
        return;
      }
      if ((response && response.status < 500) || retries >= maxRetry) {
        hasFailed = true;
        events.onFailed(new Error(`The ingest answered ${response?.status ?? 'nothing'}`));
        return;
      }
      events.onStalled();
      await new Promise(resolve => setTimeout(resolve, 1000 * retryTime));
    }
  };

  return {
    sendInit(bytes: ArrayBuffer) {
      queue = queue.then(() => deliver('init', bytes));
    },
    sendSegment({ bytes, seconds }: Segment) {
      const name = `${count++}?duration=${seconds}`;
      queue = queue.then(async () => {
        await deliver(name, bytes);
        if (!isOver()) {
          events.onAccepted();
        }
      });
    },
  };
};
