import { weakMapMemoize } from 'reselect';
import type { CollectionRecord, DiscoverQuery } from '@/api/records/discover';
import { collectionSchema } from '../entities/schemas';
import { type AppState, createTableSlice } from '../kit';
import { collectionProductsFilter } from './collectionProductsFilter';
import { getGroupKey } from './query';

const table = createTableSlice('collection', { schema: collectionSchema });

type Id = string | null | undefined;
type Collection = Partial<CollectionRecord>;

const NO_COLLECTION: Collection = {};

const from =
  <Result>(read: (record: Collection) => Result) =>
  (state: AppState, id: Id) =>
    read(table.selectors.selectItem(state, id) ?? NO_COLLECTION);

const selectFilters = from(({ filters }) => filters);
const selectSort = from(({ sort }) => sort);

const getProductsFilters = weakMapMemoize(
  (filters: Collection['filters'], sort: Collection['sort'], chip?: string): DiscoverQuery => ({
    ...filters,
    sort,
    ...(chip !== undefined && { subCategory2: [chip] }),
  }),
);

const selectProductsFilters = (state: AppState, id: Id) =>
  getProductsFilters(
    selectFilters(state, id),
    selectSort(state, id),
    collectionProductsFilter.selectors.selectCollectionFilterId(state, id),
  );

/** Every collection that the app has received, by id. */
export const collection = {
  ...table,
  selectors: {
    ...table.selectors,
    selectLabel: from(({ label }) => label),
    selectName: from(({ name }) => name),
    selectImage: from(({ image }) => image),
    selectBlurHash: from(({ blurHash }) => blurHash),
    selectShareLink: from(({ shareLink }) => shareLink),
    selectViews: from(({ views }) => views),
    selectProductsNumber: from(({ productsNumber }) => productsNumber),
    selectFilters,
    selectSearchInsights: from(({ searchInsights }) => searchInsights),
    selectIsFetched: from(({ label }) => (label ?? null) !== null),
    /** True for a collection put together by hand, false for a category of the catalogue. */
    selectIsCollection: from(({ filters }) => `${filters?.specials?.[0]}`.includes('-collection')),
    selectHasSubCategoryFilters: from(({ filters }) => !!filters?.subCategory?.length),
    selectGroupKey: from(({ filters }) => getGroupKey(filters)),
    selectProductsFilters,
    selectProductsGroupKey: (state: AppState, id: Id) =>
      getGroupKey(selectProductsFilters(state, id)),
  },
};
