import { api, path } from '../client';
import type { BrandId, BrandRecord } from '../records/brand';
import type { NumberedPage } from '../records/common';
import type {
  BrandSlider,
  CollectionRecord,
  ColorRecord,
  DiscoverFilters,
  DiscoverQuery,
  FilterOptions,
  ShopSlider,
  ShopTabItem,
} from '../records/discover';
import type { PostRecord } from '../records/post';
import type { ProductRecord } from '../records/product';
import type { UserRecord } from '../records/user';

type DepartmentQuery = DiscoverFilters & { departmentId: string };

export const fetchShopTabs = (query: { gender: string[] }) =>
  api.post<{ data: ShopTabItem[] }>('/api/discover/tabs/search/v1', query);

export const fetchDepartmentStats = ({ departmentId, ...query }: DepartmentQuery) =>
  api.post<{ data: { hasShowOnline?: boolean } }>(
    path`/api/discover/departments/${departmentId}/stats/v1`,
    query,
  );

export const fetchDepartmentSliders = ({ departmentId, ...query }: DepartmentQuery) =>
  api.post<{ data: ShopSlider[] }>(
    path`/api/discover/departments/${departmentId}/sliders/v1`,
    query,
  );

export const fetchBrandSliders = (query: DiscoverQuery) =>
  api.post<{ data: BrandSlider[] }>('/api/discover/brand-catalog-sliders/search/v1', query);

export const fetchBrandTrendingSliders = (query: DiscoverQuery) =>
  api.post<{ data: BrandSlider[] }>('/api/discover/brand-trending-sliders/search/v1', query);

/** The rows of one brand's page. */
export const fetchBrandTrends = (query: DiscoverQuery & { brandId: BrandId }) =>
  api.post<{ data: ShopSlider[] }>('/api/discover/brands/trends/v2', query);

export const fetchCategories = (query: DiscoverQuery) =>
  api.post<NumberedPage<CollectionRecord>>('/api/discover/collections/search/v4', query);

export const fetchCategoryByHash = (hash: string) =>
  api.get<{ data: CollectionRecord }>(path`/api/discover/custom-filters/by-hash/${hash}/v1`);

export const fetchCollectionByHash = (hash: string) =>
  api.get<{ data: CollectionRecord }>(path`/api/discover/collections/by-hash/${hash}/v1`);

export const fetchColors = () => api.get<ColorRecord[]>('/api/discover/colors/v1');

export const searchPeople = (query: DiscoverQuery) =>
  api.post<NumberedPage<UserRecord>>('/api/discover/users/search/v2', query);

export const searchBrands = (query: DiscoverQuery) =>
  api.post<NumberedPage<BrandRecord>>('/api/discover/brands/search/v2', query);

export const fetchPostsSearch = (query: DiscoverQuery) =>
  api.post<NumberedPage<PostRecord>>('/api/discover/posts/search/v3', query);

export const fetchProductsSearch = (query: DiscoverQuery) =>
  api.post<NumberedPage<ProductRecord>>('/api/discover/products/search/v2', query);

/** `groupKey` names the list in the app; the server has no use for it. */
export const fetchSearchFilters = ({
  type,
  groupKey,
  ...query
}: DiscoverQuery & { type: string; groupKey?: string; collectionId?: string }) =>
  api.post<FilterOptions>(path`/api/discover/${type}/get-filters/v5`, query);
