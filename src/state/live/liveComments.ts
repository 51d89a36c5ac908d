import { weakMapMemoize } from 'reselect';
import { addLiveComment, fetchLiveComments } from '@/api/endpoints/live';
import type { LiveCommentRecord, LiveShowId } from '@/api/records/live';
import { type ApiResponse, getIsResponseOk } from '@/api/responses';
import { auth } from '../account/auth';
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
import { getChatSubject } from './subjects';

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
    createFetchEpics({
      types,
      endpoint: fetchLiveComments,
      switchMap: true,
      fetchMore: true,
      reads: getChatSubject,
    }),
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

/** How many of the newest lines are searched. A busy show gets as many in a few seconds. */
const RECENT = 100;

/**
 * Looks for a line that the customer has added since their last comment was answered. One without a
 * text says that they shared the show.
 */
export const findOwnLine = async (
  { fittingRoomId, body }: { fittingRoomId: LiveShowId; body?: string },
  state: AppState,
): Promise<ApiResponse<LiveCommentRecord> | undefined> => {
  const response = await fetchLiveComments({ fittingRoomId, limit: RECENT });
  if (!getIsResponseOk(response)) {
    return response as ApiResponse<never>;
  }
  const { selectName, selectFullName, selectUsername, selectIsAuthenticated } = auth.selectors;
  const names = selectIsAuthenticated(state)
    ? [selectName, selectFullName, selectUsername].map(select => select(state))
    : [undefined];
  const type = body === undefined ? TYPES.liveShared : TYPES.comment;
  const lines = response.data.data;
  const answered = liveCommentAdd.selectors.selectData(state)?.id;
  const last = lines.findIndex(({ id }) => id === answered);
  const own = lines
    .slice(0, last < 0 ? undefined : last)
    .filter(line => line.type === type && names.includes(line.user?.name))
    .find(line => (line.body ?? '').trim() === (body ?? '').trim());
  return own && { ...response, data: own };
};

/** Comments reach the show in the order in which they were written, and each of them once. */
export const liveCommentAdd = createFetchSlice('liveCommentAdd', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: addLiveComment,
      changes: getChatSubject,
      findOutcome: findOwnLine,
    }),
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
