import { addLiveReaction, fetchLiveReaction } from '@/api/endpoints/live';
import type { LiveReactionRecord, LiveShowId } from '@/api/records/live';
import {
  type Action,
  createFetchEpics,
  createFetchSlice,
  createLocalSlice,
  noRetryStrategy,
  signal,
} from '../kit';
import { createPageReactions, findMomentAt, forgetShow, type MomentsState } from './moments';

/** Each heart belongs to its moment: one that got lost is not sent later. */
export const liveReactionAdd = createFetchSlice('liveReactionAdd', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: addLiveReaction, retryStrategy: noRetryStrategy }),
});

const requests = createFetchSlice('liveReactions', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchLiveReaction, switchMap: true, fetchMore: true }),
  getGroupKey: ({ fittingRoomId }) => fittingRoomId,
  resetListOnFetch: true,
  actions: { addReaction: signal<Partial<LiveReactionRecord>>() },
});

/** Fetches a recording's reactions, and takes those that the socket brings. */
export const liveReactions = {
  ...requests,
  creators: {
    ...requests.creators,
    /** With a show, its reactions are forgotten too. */
    reset: (liveId?: LiveShowId): Action => ({ type: requests.types.RESET, payload: liveId }),
  },
};

const forgetOnReset = {
  [requests.types.RESET]: (_: unknown, { payload }: Action<LiveShowId>) => forgetShow(payload),
};

const noLists: MomentsState<LiveReactionRecord> = {};

/** The reactions that a recording replays. */
export const liveReactionsList = createLocalSlice('liveReactionsList', {
  initialState: noLists,
  actions: {},
  reactions: {
    ...createPageReactions<LiveReactionRecord>(requests.types, reaction =>
      reaction?.id ? reaction : undefined,
    ),
    ...forgetOnReset,
  },
  selectors: {
    /** With a time, in milliseconds into the show: the newest reaction by then. */
    selectFirstItem: (state, liveId: LiveShowId, time?: number) => {
      const list = state[liveId]?.list;
      return list?.[time ? findMomentAt(list, time) : 0];
    },
  },
});

type LastReaction = Pick<LiveReactionRecord, 'createdAt' | 'authorId'>;

const noReactions: Readonly<Record<LiveShowId, LastReaction | undefined>> = {};

/** The last reaction that the socket brought for each show. */
export const liveReaction = createLocalSlice('liveReaction', {
  initialState: noReactions,
  actions: {},
  reactions: {
    [requests.types.ADD_REACTION]: (_, { payload }: Action<LiveReactionRecord>) => {
      const liveId = payload?.fittingRoom?.id;
      return liveId
        ? { [liveId]: { createdAt: payload.createdAt, authorId: payload.authorId } }
        : undefined;
    },
    ...forgetOnReset,
  },
  selectors: { selectReaction: (state, liveId: LiveShowId) => state[liveId] },
});
