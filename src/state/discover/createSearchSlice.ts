import type { NumberedPage } from '@/api/records/common';
import type { DiscoverQuery, ShopSlider } from '@/api/records/discover';
import { createFetchEpics, createFetchSlice, type Schema } from '../kit';
import type { Endpoint } from '../kit/requests';
import { getGroupKey } from './query';
import { createShopSearchSelectors } from './searchSelectors';
import { createReducersWhichPopulateDataFromShopSlidersBy } from './sections';

type Options = {
  /** The Shop's sliders of this type fill the slice too: each holds the first page of a search. */
  type: ShopSlider['type'];
  schema: Schema;
  /** Without an endpoint, the slice is filled by the Shop's sliders alone. */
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
