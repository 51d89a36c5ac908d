import { weakMapMemoize } from 'reselect';
import { addLiveComment, fetchLiveComments } from '@/api/endpoints/live';
import type { LiveCommentRecord, LiveShowId } from '@/api/records/live';
import {
  type Action,
  type AppState,
  createFetchEpics,
  createFetchSlice,
  createLocalSlice,
  type ResultAction,
  signal,
} from '../kit';
import { createPageReactions, findMomentAt, forgetShow, type MomentsState } from './moments';

/** All but the first are lines that the server writes itself. */
export const TYPES = {
  comment: 'Comment',
  joined: 'Joined',
  addedItem: 'AddedItem',
  liveShared: 'LiveShared',
} as const;

/** A busy show gets dozens a second. Older ones leave the list, and come back page by page. */
export const MAX_LIVE_COMMENTS = 500;

const requests = createFetchSlice('liveComments', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchLiveComments, switchMap: true, fetchMore: true }),
  getGroupKey: ({ fittingRoomId }) => fittingRoomId,
  resetListOnFetch: true,
  actions: {
    addComment: signal<Partial<LiveCommentRecord>>(),
    /** Also lets go of the pages that the kit keeps here, which nothing reads. */
    resetComments: ({ data }, liveId: LiveShowId) => {
      const { [liveId]: _forgotten, ...others } = data ?? {};
      return { data: others };
    },
  },
});

/** Fetches a show's comments, and takes those that the socket brings. */
export const liveComments = {
  ...requests,
  selectors: {
    ...requests.selectors,
    selectLoading: requests.selectors.selectNegativeItemLoading,
    selectLoadingMore: (state: AppState, liveId: LiveShowId) =>
      requests.selectors.selectItemLoadingMore(state, liveId) === true,
  },
};

export const liveCommentAdd = createFetchSlice('liveCommentAdd', {
  createEpics: types => createFetchEpics({ types, endpoint: addLiveComment, switchMap: true }),
});

type State = MomentsState<LiveCommentRecord>;

const NO_COMMENTS: readonly LiveCommentRecord[] = [];

const isDrawable = (text: unknown) => typeof (text ?? '') === 'string';

/** React throws when it is given a record in place of a text. */
const read = (comment: LiveCommentRecord | undefined) =>
  comment?.id && isDrawable(comment.body) && isDrawable(comment.user?.name) ? comment : undefined;

const putInFront = (state: State, received: LiveCommentRecord | undefined) => {
  const comment = read(received);
  const liveId = comment?.fittingRoom?.id;
  if (!comment || !liveId) {
    return undefined;
  }
  const { list = NO_COMMENTS, isLast } = state[liveId] ?? {};
  // The customer's own comment comes twice: as the answer and over the socket.
  if (list.some(({ id }) => id === comment.id)) {
    return undefined;
  }
  return {
    [liveId]:
      list.length < MAX_LIVE_COMMENTS
        ? { list: [comment, ...list], isLast }
        : { list: [comment, ...list.slice(0, MAX_LIVE_COMMENTS - 1)], isLast: false },
  };
};

const dropNewest = weakMapMemoize((list: readonly LiveCommentRecord[], count: number) =>
  list.slice(count),
);

/** With a time, in milliseconds into the show: from the newest comment written by then. */
const selectItems = (state: State, liveId: LiveShowId, time?: number) => {
  const list = state[liveId]?.list ?? NO_COMMENTS;
  const first = time ? findMomentAt(list, time) : 0;
  return first > 0 ? dropNewest(list, first) : list;
};

const initialState: State = {};

const lists = createLocalSlice('liveCommentsList', {
  initialState,
  actions: {},
  reactions: {
    ...createPageReactions<LiveCommentRecord>(requests.types, read),
    [requests.types.ADD_COMMENT]: (state, { payload }: Action<LiveCommentRecord>) =>
      putInFront(state, payload),
    [liveCommentAdd.types.SET_DATA]: (state, { payload }: ResultAction<LiveCommentRecord>) =>
      putInFront(state, payload.data),
    [requests.types.RESET_COMMENTS]: (_, { payload }: Action<LiveShowId>) => forgetShow(payload),
  },
  selectors: {
    selectItems,
    selectItemsLength: (state, liveId: LiveShowId, time?: number) =>
      selectItems(state, liveId, time).length,
    selectHasItems: (state, liveId: LiveShowId, time?: number) =>
      selectItems(state, liveId, time).length > 0,
    selectLastItemId: (state, liveId: LiveShowId, time?: number) =>
      selectItems(state, liveId, time).at(-1)?.id,
    selectFirstVideoTs: (state, liveId: LiveShowId) => state[liveId]?.list[0]?.videoTimestamp,
  },
});

const { selectLoading, selectLoadingMore } = liveComments.selectors;

/** The one list that a show's chat draws: fetched, pushed and own comments, newest first. */
export const liveCommentsList = {
  ...lists,
  selectors: {
    ...lists.selectors,
    selectLoading,
    selectLoadingMore,
    selectCanFetchMore: (state: AppState, liveId: LiveShowId, time?: number) =>
      !selectLoading(state, liveId) &&
      !lists.selectors.selectState(state)[liveId]?.isLast &&
      lists.selectors.selectHasItems(state, liveId, time),
  },
};
