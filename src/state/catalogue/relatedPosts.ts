import { fetchRelatedPosts } from '@/api/endpoints/catalogue';
import { postSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';
import { ITEMS_PREVIEW_LIMIT } from './constants';
import { getPreview } from './preview';

/** Posts in a page of a product's. The constant of this name in `constants.ts` is for brands. */
export const FETCH_ITEMS_LIMIT = 10;

const slice = createFetchSlice('relatedPosts', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchRelatedPosts,
      schema: { data: [postSchema] },
      fetchMore: true,
    }),
  getGroupKey: ({ productId }) => productId,
  resetListOnFetch: true,
});

type ProductId = string | null | undefined;

const { selectItem, selectItemError, selectNegativeItemLoading } = slice.selectors;
const lists = createListSelectors(selectItem, selectItemError);

/** The posts in which others review a product, by the id of one of its sizes. */
export const relatedPosts = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...lists,
    selectNextPage: (state: AppState, id: ProductId) => selectItem(state, id)?.nextPage,
    selectPreviewItems: (state: AppState, id: ProductId) =>
      getPreview(lists.selectItems(state, id)),
    selectPreviewItemsEmpty: (state: AppState, id: ProductId) => !lists.selectHasItems(state, id),
    selectPreviewItemsShowNoMoreItems: (state: AppState, id: ProductId) =>
      lists.selectHasItems(state, id) && lists.selectItemsLength(state, id) < ITEMS_PREVIEW_LIMIT,
    selectIsMoreLoading: (state: AppState, id: ProductId) =>
      lists.selectHasItems(state, id) && selectNegativeItemLoading(state, id),
    selectCanFetchMore: (state: AppState, id: ProductId) =>
      lists.selectHasItems(state, id) &&
      !lists.selectIsLastPage(state, id) &&
      !selectNegativeItemLoading(state, id),
  },
};
