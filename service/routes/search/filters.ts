import type { FilterOptions, SearchSortOption } from '@/api/records/discover';
import type { ProductRecord } from '@/api/records/product';
import { type Call, type Route, route } from '../../http/route';
import { halPage } from '../paging';
import { findProducts } from './find';

const listFilters = (call: Call): FilterOptions => {
  const products = findProducts(call);
  const optionsOf = (read: (product: ProductRecord) => string | undefined) =>
    [...new Set(products.flatMap(product => read(product) ?? []))].map(value => ({
      value,
      label: value,
      count: products.filter(product => read(product) === value).length,
    }));
  return {
    brand: call.world.shop.brands.map(({ _id, name }) => ({ value: _id, label: name })),
    color: optionsOf(({ color }) => color),
    category: optionsOf(({ tags }) => tags?.[0]),
  };
};

const SORTS: readonly SearchSortOption[] = [{ label: 'Newest', value: ['-createdAt'] }];

export const filterRoutes: readonly Route[] = [
  route('POST /api/discover/:type/get-filters/v5', listFilters),

  route('POST /shop/discover/product-filters/search/v1', listFilters),
  route('POST /shop/discover/post-filters/search/v1', listFilters),
  route('GET /shop/discover/product-sort-options/v1', call => halPage(call, SORTS)),
  route('GET /shop/discover/post-sort-options/v1', call => halPage(call, SORTS)),
];
