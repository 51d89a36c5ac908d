import {
  STREAM_STATUS_CONNECTED,
  STREAM_STATUS_CONNECTION_CLOSED,
  STREAM_STATUS_PUBLISHING,
  STREAM_STATUS_STARTED,
} from '@/config/publisher';
import type { EncoderOptions } from './encoder.web';
import { reportGivingUp } from './failure';
import { createIngest } from './ingest';
import type { PublisherProps } from './types';

/** Milliseconds between two reports of the frame rate. */
const REPORT_INTERVAL = 1000;

type Devices = Pick<EncoderOptions, 'video' | 'microphone'>;

/** One broadcast, from its start until it is stopped or gives up. */
export const startBroadcast = (
  getDevices: () => Promise<Devices>,
  getProps: () => PublisherProps,
) => {
  const { src, options, maxRetry, retryTime } = getProps();
  const life = new AbortController();
  const { signal } = life;
  const report = (status: string) => getProps().onStatus({ status });
  const giveUp = (error: unknown) => {
    if (!signal.aborted) {
      life.abort();
      reportGivingUp(getProps(), error);
    }
  };

  let hasStarted = false;
  let isFlowing = false;
  const ingest = createIngest({
    url: src,
    signal,
    maxRetry,
    retryTime,
    onAccepted() {
      if (!isFlowing) {
        report(STREAM_STATUS_CONNECTED);
      }
      report(hasStarted ? STREAM_STATUS_PUBLISHING : STREAM_STATUS_STARTED);
      hasStarted = true;
      isFlowing = true;
    },
    // The host is warned of a weak stream, so a stalled one counts as publishing 0 frames a second.
    onStalled() {
      isFlowing = false;
      report(STREAM_STATUS_CONNECTION_CLOSED);
      report(STREAM_STATUS_PUBLISHING);
    },
    onFailed: giveUp,
  });

  let frames = 0;
  let countedSince = performance.now();
  const meter = setInterval(() => {
    const now = performance.now();
    const currentFps = isFlowing ? Math.round((1000 * frames) / (now - countedSince)) : 0;
    frames = 0;
    countedSince = now;
    getProps().onStreamStatus({ currentFps });
  }, REPORT_INTERVAL);
  signal.addEventListener('abort', () => clearInterval(meter));

  const run = async () => {
    if (!/^https?:\/\//i.test(src)) {
      throw new Error('A browser publishes only to an http(s) address');
    }
    const [{ encode }, opened] = await Promise.all([import('./encoder.web'), getDevices()]);
    await encode({
      ...opened,
      config: options,
      signal,
      onInit: ingest.sendInit,
      onSegment: ingest.sendSegment,
      onFrame: () => frames++,
      onError: giveUp,
    });
  };
  run().catch(giveUp);

  return {
    /** Says whether it was still running. */
    stop() {
      const wasRunning = !signal.aborted;
      life.abort();
      if (wasRunning) {
        report(STREAM_STATUS_CONNECTION_CLOSED);
      }
      return wasRunning;
    },
    /** Ends it without a status report, for a view that is gone. */
    drop: () => life.abort(),
  };
};
