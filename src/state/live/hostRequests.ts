import {
  createLive,
  deleteLive,
  finishLive,
  publishLive,
  broadcastStarted as reportBroadcast,
  willBroadcast as requestBroadcast,
  scheduleLive,
  setReviewingProduct,
  updateLive,
  updateLiveProducts,
} from '@/api/endpoints/live';
import type { LiveShowAnswer, LiveShowId } from '@/api/records/live';
import type { UserId } from '@/api/records/user';
import { liveSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice, type Handlers } from '../kit';
import type { Endpoint } from '../kit/requests';

/** A request that is answered with the show as it stands afterwards. */
const createShowRequest = <Request>(
  name: string,
  endpoint: Endpoint<Request, LiveShowAnswer>,
  reactions: Handlers<object> = {},
) =>
  createFetchSlice(name, {
    createEpics: types =>
      createFetchEpics({
        types,
        endpoint,
        schema: { data: liveSchema },
        switchMap: true,
        droppedBy: [types.RESET],
      }),
    extendReducer: () => reactions,
  });

/** Creates a show from its poster and name. Its data is the id of the show being planned. */
export const liveCreate = createFetchSlice('liveCreate', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: createLive, schema: liveSchema, switchMap: true }),
});

export const liveUpdate = createShowRequest('liveUpdate', updateLive);

/** Announces a planned show. */
export const liveSchedule = createShowRequest('liveSchedule', scheduleLive);

/** Opens the channel to which the host will stream. */
export const livePublish = createShowRequest('livePublish', publishLive);

/** Its success starts the publisher. */
export const willBroadcast = createShowRequest('willBroadcast', requestBroadcast);

const started = createShowRequest('broadcastStarted', reportBroadcast, {
  [willBroadcast.types.SET_DATA]: () => ({ willBroadcastResponseTimestamp: Date.now() }),
});

/** Tells the server that the stream really runs. */
export const broadcastStarted = {
  ...started,
  selectors: {
    ...started.selectors,
    /** When `willBroadcast` last succeeded in this run, in milliseconds since 1970. */
    selectWillBroadcastResponseTimestamp: (state: AppState) => {
      const own: { loading?: unknown; willBroadcastResponseTimestamp?: number } | undefined =
        started.selectors.selectState(state);
      return own?.willBroadcastResponseTimestamp;
    },
  },
};

/** Marks the product that the host turns to. */
export const liveReviewProduct = createFetchSlice('liveReviewProduct', {
  createEpics: types => createFetchEpics({ types, endpoint: setReviewingProduct, switchMap: true }),
});

export const liveFinish = createShowRequest('liveFinish', finishLive);

/** Replaces the products of a show. */
export const liveProducts = createFetchSlice('liveProducts', {
  createEpics: types => createFetchEpics({ types, endpoint: updateLiveProducts, switchMap: true }),
  getGroupKey: ({ liveId }) => liveId,
});

/** `userId` is not sent: it names the host's list, which drops the show. */
export const liveDelete = createFetchSlice('liveDelete', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: (show: { liveId: LiveShowId; userId: UserId }) => deleteLive(show),
    }),
});
