import { fetchCategoryPosts } from '@/api/endpoints/catalogue';
import { postSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

type Group = [brandId: string | null | undefined, category?: string | null];

const getKey = (...[brandId, category]: Group) => (category ? `${brandId}_${category}` : brandId);

const slice = createFetchSlice('categoryPosts', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchCategoryPosts,
      schema: { data: [postSchema] },
      fetchMore: true,
    }),
  getGroupKey: ({ brandId, category }) => getKey(brandId, category),
  resetListOnFetch: true,
});

const selectList = (state: AppState, ...group: Group) =>
  slice.selectors.selectItem(state, getKey(...group));

/** A brand's posts: one list for all of them, and one for each of its categories. */
export const categoryPosts = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...createListSelectors(selectList),
    selectNextPage: (state: AppState, ...group: Group) => selectList(state, ...group)?.nextPage,
    selectIsLoading: (state: AppState, ...group: Group) =>
      slice.selectors.selectItemLoading(state, getKey(...group)),
  },
};
