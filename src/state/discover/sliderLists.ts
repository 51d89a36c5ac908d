/*
 * Creates the two slices that hold lists of shop rows. An answer is normalized by
 * `shopSliderSchema`, which moves the items of known row types to the entities and leaves entries
 * that name their type. `selectSections` turns those entries into sections, whose keys lead to the
 * items in the search of that type. The reducers in `sections.ts` listen for `setData` under these
 * slices' names, so a rename must be made there too.
 */
import { weakMapMemoize } from 'reselect';
import { fetchBrandTrends, fetchDepartmentSliders } from '@/api/endpoints/discover';
import type { ShopSlider } from '@/api/records/discover';
import { shopSliderSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import type { Endpoint } from '../kit/requests';
import { getGroupKey } from './query';
import { getSections, type SliderEntry } from './sections';

type Key = string | null | undefined;

const NO_ENTRIES: readonly SliderEntry[] = [];

/**
 * Memoized by the list's identity, so a stored list gives the same sections until it is replaced.
 */
const toSections = weakMapMemoize(getSections);

const createSliderListSlice = <Request>(
  name: string,
  endpoint: Endpoint<Request, { data: ShopSlider[] }>,
  getKey: (request: Request) => string,
) => {
  const slice = createFetchSlice(name, {
    createEpics: types =>
      createFetchEpics({ types, endpoint, schema: { data: [shopSliderSchema] } }),
    getGroupKey: getKey,
  });
  const { selectItem } = slice.selectors;
  const selectData = (state: AppState, key: Key) => selectItem(state, key)?.data ?? NO_ENTRIES;
  return {
    ...slice,
    selectors: {
      ...slice.selectors,
      selectData,
      selectHasItems: (state: AppState, key: Key) => selectData(state, key).length > 0,
      // An empty list that was fetched counts as fetched.
      selectIsUnfetched: (state: AppState, key: Key) => !selectItem(state, key),
      selectSections: (state: AppState, key: Key) => toSections(selectData(state, key)),
    },
  };
};

/** The rows of each brand's page, by the brand's id. */
export const brandTrends = createSliderListSlice(
  'brand/trends',
  fetchBrandTrends,
  ({ brandId }) => brandId,
);

/** The rows of each department, by the key of the request. */
export const departmentSliders = createSliderListSlice(
  'departmentSliders',
  fetchDepartmentSliders,
  getGroupKey,
);
