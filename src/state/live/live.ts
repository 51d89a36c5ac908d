import { fetchLive } from '@/api/endpoints/live';
import { isRecord } from '@/utils/equality';
import { liveSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { post } from '../posts/post';
import { createLiveSelectors } from './liveSelectors';
import { getShowSubject } from './subjects';

type ShowId = string | null | undefined;

/** The show does not exist, or is no longer available. */
const NOT_FOUND = 'LR002';

/** Adds the status to a failure's body: it tells a refusal from a breakdown of the server. */
const fetchWithStatus: typeof fetchLive = async id => {
  const response = await fetchLive(id);
  const { ok, data, status } = response;
  return !ok && isRecord(data) ? { ...response, data: { ...data, status } } : response;
};

const slice = createFetchSlice('live', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchWithStatus,
      schema: { data: liveSchema },
      reads: getShowSubject,
    }),
  getGroupKey: id => id,
});

const { selectItemLoading, selectItemError } = slice.selectors;

const selectLiveNotFoundError = (state: AppState, id: ShowId) => {
  const error = selectItemError(state, id);
  return isRecord(error) && error.code === NOT_FOUND;
};

/** "LR002" has an overlay of its own, and a fault of server or network says nothing of the show. */
const selectWasNotFound = (state: AppState, id: ShowId) => {
  const error = selectItemError(state, id);
  const isRefused = isRecord(error) && Number(error.status) < 500 && error.code !== NOT_FOUND;
  return selectItemLoading(state, id) === false && (!error || isRefused);
};

const showSelectors = createLiveSelectors(post.selectors, selectWasNotFound);

/** The page has nothing to go by, since the server broke down before it had sent the whole show. */
const selectHasFailedToLoad = (state: AppState, id: ShowId) =>
  !!selectItemError(state, id) &&
  !selectItemLoading(state, id) &&
  !showSelectors.selectIsFetched(state, id);

/** Fetches one show. Shows are kept among the posts, and are read through these selectors. */
export const live = {
  ...slice,
  selectors: {
    ...showSelectors,
    selectItemLoading,
    selectItemError,
    selectLiveNotFoundError,
    selectHasFailedToLoad,
  },
};
