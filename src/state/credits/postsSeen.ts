import { fetchEarningsPosts } from '@/api/endpoints/credits';
import { postSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

export const TOP_CONTENT_ORDER = 'views';
export const LATEST_ORDER = 'createdAt';

const slice = createFetchSlice('postsSeen', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchEarningsPosts,
      schema: { data: [postSchema] },
      fetchMore: true,
    }),
  getGroupKey: ({ sort }) => sort,
  getHasMore: ({ meta }) => meta?.url != null,
});

const { selectItem, selectNegativeItemLoading, selectItemLoadingMore } = slice.selectors;
const { selectItems, selectIsUnfetched } = createListSelectors(selectItem);

const selectUrl = (state: AppState, sort: string) => selectItem(state, sort)?.meta?.url;

/** The ids of the posts that earn a creator money: one list for each order. */
export const postsSeen = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectItems,
    selectUnfetched: selectIsUnfetched,
    selectLoading: selectNegativeItemLoading,
    selectMoreLoading: selectItemLoadingMore,
    selectHasNextPage: (state: AppState, sort: string) => selectUrl(state, sort) != null,
    selectPagination: (state: AppState, sort: string) => ({ url: selectUrl(state, sort), sort }),
  },
};
