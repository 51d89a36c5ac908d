import type { NumberedPage } from '@/api/records/common';
import type { DiscoverQuery, ShopSlider } from '@/api/records/discover';
import { createFetchEpics, createFetchSlice, type Schema } from '../kit';
import type { Endpoint } from '../kit/requests';
import { getGroupKey } from './query';
import { createShopSearchSelectors } from './searchSelectors';
import { createReducersWhichPopulateDataFromShopSlidersBy } from './sections';

type Options = {
  /** The sliders of this type count as first pages. */
  type: ShopSlider['type'];
  schema: Schema;
  /** Without it, only sliders fill the slice. */
  endpoint?: Endpoint<DiscoverQuery, NumberedPage<object>>;
};

/** A search of the shop: the ids found so far, for each query. */
export const createSearchSlice = (name: string, { type, schema, endpoint }: Options) => {
  const slice = createFetchSlice<DiscoverQuery, NumberedPage<object>, { data: readonly [Schema] }>(
    name,
    {
      createEpics: types =>
        endpoint
          ? createFetchEpics({ types, endpoint, schema: { data: [schema] }, fetchMore: true })
          : [],
      getGroupKey,
      extendReducer: () => createReducersWhichPopulateDataFromShopSlidersBy(type),
    },
  );
  return { ...slice, selectors: createShopSearchSelectors(slice.selectors) };
};

export type SearchSlice = ReturnType<typeof createSearchSlice>;
