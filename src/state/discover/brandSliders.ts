import { weakMapMemoize } from 'reselect';
import { fetchBrandSliders, fetchBrandTrendingSliders } from '@/api/endpoints/discover';
import { brandSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { getGroupKey } from './query';
import { calculateUniqueSectionKey, getSliderQuery, type SearchPage } from './sections';

const createBrandSlidersSlice = (name: string, endpoint: typeof fetchBrandSliders) => {
  const slice = createFetchSlice(name, {
    createEpics: types =>
      createFetchEpics({ types, endpoint, schema: { data: [{ data: [brandSchema] }] } }),
    getGroupKey,
  });
  const { selectItem, selectItemError } = slice.selectors;
  const selectIsUnfetched = (state: AppState, groupKey: string) =>
    !selectItem(state, groupKey) && !selectItemError(state, groupKey);
  return { ...slice, selectors: { ...slice.selectors, selectIsUnfetched } };
};

const getBrandSections = weakMapMemoize((sliders: readonly SearchPage[] = []) =>
  sliders.map(slider => ({
    groupKey: calculateUniqueSectionKey(slider),
    query: getSliderQuery(slider),
    label: slider.label,
    totalDocs: slider.meta?.totalDocs,
  })),
);

export type BrandSection = ReturnType<typeof getBrandSections>[number];

const catalogue = createBrandSlidersSlice('discover/brandSliders', fetchBrandSliders);

/** The rows of the Brands tab. */
export const brandSliders = {
  ...catalogue,
  selectors: {
    ...catalogue.selectors,
    selectSections: (state: AppState, groupKey: string) =>
      getBrandSections(catalogue.selectors.selectItem(state, groupKey)?.data),
  },
};

const trending = createBrandSlidersSlice(
  'discover/brandTrendingSliders',
  fetchBrandTrendingSliders,
);

const selectTrending = (state: AppState, groupKey: string) =>
  trending.selectors.selectItem(state, groupKey)?.data?.[0];

/** The row of trending brands at the top of the Brands tab. */
export const brandTrendingSliders = {
  ...trending,
  selectors: {
    ...trending.selectors,
    selectHasItems: (state: AppState, groupKey: string) => !!selectTrending(state, groupKey),
    selectBrandSearchGroupKey: (state: AppState, groupKey: string) =>
      calculateUniqueSectionKey(selectTrending(state, groupKey)),
  },
};
