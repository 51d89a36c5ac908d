import {
  createLive,
  deleteLive,
  fetchLive,
  finishLive,
  publishLive,
  broadcastStarted as reportBroadcast,
  willBroadcast as requestBroadcast,
  scheduleLive,
  setReviewingProduct,
  updateLive,
  updateLiveProducts,
} from '@/api/endpoints/live';
import type { LiveShowAnswer, LiveShowId, LiveShowRecord } from '@/api/records/live';
import type { UserId } from '@/api/records/social';
import { type ApiResponse, getIsResponseOk } from '@/api/responses';
import { fetchOwnRecord } from '../account/ownRecord';
import { liveSchema } from '../entities/schemas';
import {
  type AppState,
  batchType,
  createFetchEpics,
  createFetchSlice,
  type Handlers,
  noRetryStrategy,
  type RecordKey,
  type Replaceable,
} from '../kit';
import type { Coordination, Endpoint } from '../kit/requests';
import { MEDIA_STATUSES, PUBLISH_STATUSES } from './constants';
import { getShowSubject } from './subjects';

type ShowRequest = LiveShowId | { liveId: LiveShowId };

const getShowId = (request: ShowRequest) =>
  typeof request === 'string' ? request : request.liveId;

/** Changes of one show take turns. */
const SHOW = {
  changes: (request: ShowRequest) => getShowSubject(getShowId(request)),
  records: (request: ShowRequest): RecordKey[] => [`post/${getShowId(request)}`],
};

/** Looks whether the show is as a change whose answer was lost would have made it. */
const findInShow =
  <Request extends ShowRequest>(getIsDone: (show: LiveShowRecord, request: Request) => boolean) =>
  async (request: Request) => {
    const response = await fetchLive(getShowId(request));
    const show = getIsResponseOk(response) ? response.data.data : undefined;
    return getIsResponseOk(response) && !(show && getIsDone(show, request))
      ? undefined
      : (response as ApiResponse<LiveShowAnswer>);
  };

/** A request that is answered with the show as it stands afterwards. */
const createShowRequest = <Request extends ShowRequest>(
  name: string,
  endpoint: Endpoint<Request, LiveShowAnswer>,
  coordination: Pick<
    Coordination<Request, LiveShowAnswer>,
    'replaces' | 'isUrgent' | 'carry' | 'findOutcome'
  >,
  reactions: Handlers<object> = {},
) =>
  createFetchSlice(name, {
    createEpics: types =>
      createFetchEpics({
        types,
        endpoint,
        schema: { data: liveSchema },
        ...SHOW,
        ...coordination,
        droppedBy: [types.RESET],
      }),
    extendReducer: () => reactions,
  });

/**
 * Creates a show from its poster and name. Its data is the id of the show being planned. Not tried
 * again without an answer: the server lists no drafts, so the app can't see whether there is one.
 */
export const liveCreate = createFetchSlice('liveCreate', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: createLive,
      schema: liveSchema,
      retryStrategy: noRetryStrategy,
    }),
});

export const liveUpdate = createShowRequest('liveUpdate', updateLive, {
  replaces: ['liveUpdate', 'liveProducts'],
  carry: (older, newer) => ({ ...older, ...newer }),
});

/** Announces a planned show. */
export const liveSchedule = createShowRequest('liveSchedule', scheduleLive, {
  findOutcome: findInShow(({ publishStatus }) => publishStatus === PUBLISH_STATUSES.scheduled),
});

/** Opens the channel to which the host will stream. */
export const livePublish = createShowRequest('livePublish', publishLive, {
  findOutcome: findInShow(({ publishStatus }) => publishStatus === PUBLISH_STATUSES.published),
});

/** Announces the broadcast. On its success `streamRecorder` starts the publisher. */
export const willBroadcast = createShowRequest('willBroadcast', requestBroadcast, {
  findOutcome: findInShow(({ streamerStartedBroadcastAt }) => !!streamerStartedBroadcastAt),
});

const started = createShowRequest(
  'broadcastStarted',
  reportBroadcast,
  { replaces: ['broadcastStarted'], findOutcome: findInShow(({ status }) => status === 1) },
  { [willBroadcast.types.SET_DATA]: () => ({ willBroadcastResponseTimestamp: Date.now() }) },
);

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

const getLastMarked = ({ products = [] }: LiveShowRecord) =>
  products
    .flatMap(({ id, videoTimestamps = [] }) => videoTimestamps.map(time => ({ id, time })))
    .sort((a, b) => b.time - a.time)[0]?.id;

/** Marks the product that the host turns to. */
export const liveReviewProduct = createFetchSlice('liveReviewProduct', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: setReviewingProduct,
      ...SHOW,
      replaces: ['liveReviewProduct'],
      findOutcome: findInShow((show, { payload }) => getLastMarked(show) === payload.id),
    }),
});

/** Those that bring a show on air. */
const STEPS: readonly Replaceable[] = [
  'liveSchedule',
  'livePublish',
  'willBroadcast',
  'broadcastStarted',
];

/** Name, products and marks stay with the recording, and can't be changed once the show has ended. */
const finish = createShowRequest('liveFinish', finishLive, {
  replaces: [...STEPS, 'liveFinish'],
  isUrgent: true,
  findOutcome: findInShow(
    ({ externalMediaStatus: status }) =>
      status === MEDIA_STATUSES.transcoding || status === MEDIA_STATUSES.ready,
  ),
});

/** Ends a show. The Share tab offers to continue one as long as the customer's record names it. */
export const liveFinish = {
  ...finish,
  epics: [...finish.epics, fetchOwnRecord(batchType(finish.types.SET_DATA))],
};

/** Replaces the products of a show. */
export const liveProducts = createFetchSlice('liveProducts', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: updateLiveProducts,
      ...SHOW,
      replaces: ['liveProducts'],
    }),
  getGroupKey: ({ liveId }) => liveId,
});

/**
 * `userId` is not sent: it names the host's list, which drops the show. The end of the show goes first,
 * and not in vain: it may still wait for the network, and this request fail.
 */
export const liveDelete = createFetchSlice('liveDelete', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: (show: { liveId: LiveShowId; userId: UserId }) => deleteLive(show),
      ...SHOW,
      replaces: [...STEPS, 'liveUpdate', 'liveProducts', 'liveReviewProduct'],
      isUrgent: true,
    }),
});
