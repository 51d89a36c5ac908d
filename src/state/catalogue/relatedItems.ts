import { fetchRelatedItems } from '@/api/endpoints/catalogue';
import { productSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';
import { getPreview } from './preview';

const slice = createFetchSlice('relatedItems', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchRelatedItems,
      schema: { data: [productSchema] },
      fetchMore: true,
    }),
  getGroupKey: ({ productId }) => productId,
  resetListOnFetch: true,
});

const lists = createListSelectors(slice.selectors.selectItem);

/** The products that are like a size, by that size's id. */
export const relatedItems = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...lists,
    selectPreviewItems: (state: AppState, productId: string | null | undefined) =>
      getPreview(lists.selectItems(state, productId)),
  },
};
