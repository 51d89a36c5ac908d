import { STREAM_STATUS_CONNECTION_FAILED } from '@/config/publisher';
import type { PublisherEvents } from './types';

/** A publisher that gives up is also interrupted: the host must not go on believing to be live. */
export const reportGivingUp = (events: PublisherEvents, error: unknown) => {
  events.onStatus({ status: STREAM_STATUS_CONNECTION_FAILED });
  events.onError({ error });
  events.onInterruption();
};
