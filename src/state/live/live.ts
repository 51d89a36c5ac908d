import { fetchLive } from '@/api/endpoints/live';
import { isRecord } from '@/utils/equality';
import { liveSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { post } from '../posts/post';
import { createLiveSelectors } from './liveSelectors';

type ShowId = string | null | undefined;

/** The show does not exist, or is no longer available. */
const NOT_FOUND = 'LR002';

const slice = createFetchSlice('live', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchLive, schema: { data: liveSchema } }),
  getGroupKey: id => id,
});

const { selectItemLoading, selectItemError } = slice.selectors;

const selectErrorCode = (state: AppState, id: ShowId) => {
  const error = selectItemError(state, id);
  return isRecord(error) ? error.code : undefined;
};

/** "LR002" has an overlay of its own, and a failure without a code says nothing about the show. */
const selectWasNotFound = (state: AppState, id: ShowId) => {
  const code = selectErrorCode(state, id);
  return (
    selectItemLoading(state, id) === false &&
    (!selectItemError(state, id) || (!!code && code !== NOT_FOUND))
  );
};

/** Fetches one show. Shows are kept among the posts, and are read through these selectors. */
export const live = {
  ...slice,
  selectors: {
    ...createLiveSelectors(post.selectors, selectWasNotFound),
    selectItemLoading,
    selectItemError,
    selectLiveNotFoundError: (state: AppState, id: ShowId) =>
      selectErrorCode(state, id) === NOT_FOUND,
  },
};
