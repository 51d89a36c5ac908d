import { type ApiResponse, getIsNetworkError, getIsResponseOk } from '@/api/responses';
import type { EpicStore } from './types';

/** Calls the server. It answers with a response, also for a failure. */
export type Endpoint<Request, Answer> = (data: Request) => Promise<ApiResponse<Answer>>;

export type RetryStrategy = {
  maxRetryAttempts: number;
  /** Milliseconds before the first new try; the n-th waits n times as long. */
  scalingDuration: number;
  matchingPattern: (response: ApiResponse<unknown>) => boolean;
};

export const defaultRetryStrategy: RetryStrategy = {
  maxRetryAttempts: 2,
  scalingDuration: 1000,
  matchingPattern: getIsNetworkError,
};

/** For requests that must not reach the server twice, such as those that move money. */
export const noRetryStrategy: RetryStrategy = { ...defaultRetryStrategy, maxRetryAttempts: 0 };

const wait = (ms: number) => new Promise<void>(done => setTimeout(done, ms));

const request = async <Request, Answer>(
  endpoint: Endpoint<Request, Answer>,
  data: Request,
  retry: RetryStrategy,
  isDropped: () => boolean,
) => {
  for (let attempt = 1; ; attempt++) {
    const response = await endpoint(data);
    if (
      isDropped() ||
      getIsResponseOk(response) ||
      attempt > retry.maxRetryAttempts ||
      !retry.matchingPattern(response)
    ) {
      return response;
    }
    await wait(attempt * retry.scalingDuration);
    if (isDropped()) {
      return response;
    }
  }
};

type Options<Request, Answer> = {
  endpoint: Endpoint<Request, Answer>;
  getGroupKey?: (data: Request) => unknown;
  /** A new request of a group drops the one that is running. */
  switchMap?: boolean;
  /** Only the last request of a burst is made, this many milliseconds after it. */
  debounceTime?: number;
  retryStrategy?: RetryStrategy;
};

/**
 * Runs a slice's requests: sorted into groups that never wait for one another, debounced, retried,
 * and dropped when the customer signs out. `onEnd` gets the final response, or the error that an
 * endpoint raised instead of answering.
 */
export const createRequestRunner = <Request, Answer>({
  endpoint,
  getGroupKey,
  switchMap = false,
  debounceTime = 0,
  retryStrategy = noRetryStrategy,
}: Options<Request, Answer>) => {
  const latest = new Map<unknown, { timer?: ReturnType<typeof setTimeout>; run?: symbol }>();
  let generation = 0;

  const run = (
    data: Request,
    { getSession }: Pick<EpicStore, 'getSession'>,
    onEnd: (response: ApiResponse<Answer> | undefined, error?: unknown) => void,
  ) => {
    const session = getSession();
    const born = generation;
    const isOver = () => session.aborted || born !== generation;
    const start = async () => {
      if (isOver()) {
        return;
      }
      const id = Symbol();
      group.run = id;
      const isDropped = () => isOver() || (switchMap && group.run !== id);
      let response: ApiResponse<Answer> | undefined;
      let error: unknown;
      try {
        response = await request(endpoint, data, retryStrategy, isDropped);
      } catch (raised) {
        error = raised;
      }
      if (!isDropped()) {
        onEnd(response, error);
      }
    };

    const key = getGroupKey?.(data);
    const group = latest.get(key) ?? {};
    latest.set(key, group);
    if (debounceTime > 0) {
      clearTimeout(group.timer);
      group.timer = setTimeout(start, debounceTime);
    } else {
      void start();
    }
  };
  const dropAll = () => {
    generation++;
  };
  return Object.assign(run, { dropAll });
};
