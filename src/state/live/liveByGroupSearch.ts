/*
 * Fetches the shows of one live group page by page and keeps the result under the group's id. The
 * selectors all read that one entry: its next page parameters tell whether there is more to ask
 * for, and the loading flags tell whether a request may start now.
 */
import { fetchLivesByGroup } from '@/api/endpoints/live';
import { liveSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

type GroupId = string | null | undefined;

const slice = createFetchSlice('discover/liveByGroupSearch', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchLivesByGroup,
      schema: { data: [liveSchema] },
      fetchMore: true,
    }),
  getGroupKey: ({ liveGroupId }) => liveGroupId,
});

const { selectItem, selectNegativeItemLoading, selectItemLoadingMore } = slice.selectors;
const lists = createListSelectors(selectItem);

const selectNextPageParams = (state: AppState, id: GroupId) =>
  selectItem(state, id)?.nextPageParams;
const selectHasNextPage = (state: AppState, id: GroupId) => !!selectNextPageParams(state, id);
/**
 * False as soon as the group has items, whatever the kit's flag says, so a list that is already
 * drawn is not taken for a first load.
 */
const selectLoading = (state: AppState, id: GroupId) =>
  !lists.selectHasItems(state, id) && selectNegativeItemLoading(state, id);
/**
 * Compared with true, so that a flag not yet set gives false and not undefined.
 */
const selectLoadingMore = (state: AppState, id: GroupId) =>
  selectItemLoadingMore(state, id) === true;

/** The shows of each live group, in pages. */
export const liveByGroupSearch = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...lists,
    selectNextPageParams,
    selectHasNextPage,
    /** The first load only. */
    selectLoading,
    selectLoadingMore,
    /** Not while a page is on its way: asked for twice, its shows would be listed twice. */
    selectCanFetchMore: (state: AppState, id: GroupId) =>
      selectHasNextPage(state, id) && !selectLoading(state, id) && !selectLoadingMore(state, id),
  },
};
