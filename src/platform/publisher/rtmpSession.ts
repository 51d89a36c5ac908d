import {
  STREAM_STATUS_CONNECTED,
  STREAM_STATUS_CONNECTION_CLOSED,
  STREAM_STATUS_CONNECTION_FAILED,
  STREAM_STATUS_PUBLISHING,
  STREAM_STATUS_STARTED,
} from '@/config/publisher';
import { reportGivingUp } from './failure';
import type { PublisherEvents, Retries } from './types';

type Connection = {
  /** Rejects when it cannot even try. Whether it connects is told later. */
  open(name: string): Promise<unknown>;
  close(): void;
};

/** Keeps an RTMP connection up from `start` to `stop`: the library itself never tries again. */
export const createRtmpSession = (
  connection: Connection,
  getOptions: () => PublisherEvents & Retries,
) => {
  let wanted: { name: string; retries: number } | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;

  const report = (status: string) => getOptions().onStatus({ status });
  const cancelRetry = () => {
    clearTimeout(retry);
    retry = undefined;
  };
  const end = () => {
    const wasRunning = !!wanted;
    wanted = undefined;
    cancelRetry();
    if (wasRunning) {
      connection.close();
    }
    return wasRunning;
  };
  const giveUp = (error: unknown) => {
    end();
    reportGivingUp(getOptions(), error);
  };
  const open = () => {
    const attempt = wanted;
    cancelRetry();
    if (attempt) {
      connection.open(attempt.name).catch(error => wanted === attempt && giveUp(error));
    }
  };
  const lose = (status: string, reason: string) => {
    // One loss may be told twice: as a failure, and as a disconnection.
    if (!wanted || retry !== undefined) {
      return;
    }
    const { maxRetry, retryTime } = getOptions();
    if (wanted.retries++ < maxRetry) {
      retry = setTimeout(open, 1000 * retryTime);
      // Each try starts from a stopped streamer, whatever the loss has left of it.
      connection.close();
      report(status);
      // Still publishing, at no frames a second: that is what the host is warned of.
      report(STREAM_STATUS_PUBLISHING);
      getOptions().onStreamStatus({ currentFps: 0 });
    } else {
      giveUp(reason);
    }
  };

  return {
    end,
    start(name: string) {
      end();
      wanted = { name, retries: 0 };
      open();
    },
    stop() {
      if (end()) {
        report(STREAM_STATUS_CONNECTION_CLOSED);
      }
    },
    interrupt() {
      if (end()) {
        report(STREAM_STATUS_CONNECTION_CLOSED);
        getOptions().onInterruption();
      }
    },
    /** The library publishes as soon as it is connected, and tells of nothing in between. */
    onConnected() {
      if (wanted) {
        cancelRetry();
        wanted.retries = 0;
        report(STREAM_STATUS_CONNECTED);
        report(STREAM_STATUS_STARTED);
      }
    },
    onFailed: (code: string) => lose(STREAM_STATUS_CONNECTION_FAILED, code),
    onDisconnected: () => lose(STREAM_STATUS_CONNECTION_CLOSED, 'Disconnected'),
  };
};
