/*
 * Runs the searches and fills the sliders, tabs and filters of the shop. Most requests use
 * `search`, which sends a POST with the filters as a JSON body though it just reads; lookups by
 * hash and the colors are plain GETs. The searches for people, brands, posts, products and
 * collections take the same `DiscoverQuery` and answer with numbered pages, so they differ in path
 * and record shape alone.
 */
import { api, path } from '../client';
import { type BrandId, brand } from '../records/catalogue';
import { inData, listInData, numberedPage } from '../records/common';
import { post, product, user } from '../records/content';
import {
  brandSlider,
  collection,
  color,
  type DiscoverFilters,
  type DiscoverQuery,
  filterOptions,
  shopSlider,
  shopTab,
} from '../records/discover';
import { onlineAnswer } from '../records/live';
import { list } from '../shape';

/**
 * The filters plus the department they apply to. Both department functions move `departmentId`
 * into the path, so the body holds the filters alone.
 */
type DepartmentQuery = DiscoverFilters & { departmentId: string };

export const fetchShopTabs = (query: { gender: string[] }) =>
  api.expecting(listInData(shopTab)).search('/api/discover/tabs/search/v1', query);

export const fetchDepartmentStats = ({ departmentId, ...query }: DepartmentQuery) =>
  api
    .expecting(inData(onlineAnswer))
    .search(path`/api/discover/departments/${departmentId}/stats/v1`, query);

export const fetchDepartmentSliders = ({ departmentId, ...query }: DepartmentQuery) =>
  api
    .expecting(listInData(shopSlider))
    .search(path`/api/discover/departments/${departmentId}/sliders/v1`, query);

/**
 * Has the same query and answer shape as `fetchBrandTrendingSliders`, so a caller can switch
 * between the two.
 */
export const fetchBrandSliders = (query: DiscoverQuery) =>
  api
    .expecting(listInData(brandSlider))
    .search('/api/discover/brand-catalog-sliders/search/v1', query);

export const fetchBrandTrendingSliders = (query: DiscoverQuery) =>
  api
    .expecting(listInData(brandSlider))
    .search('/api/discover/brand-trending-sliders/search/v1', query);

/** The rows of one brand's page. */
export const fetchBrandTrends = (query: DiscoverQuery & { brandId: BrandId }) =>
  api.expecting(listInData(shopSlider)).search('/api/discover/brands/trends/v2', query);

export const fetchCategories = (query: DiscoverQuery) =>
  api.expecting(numberedPage(collection)).search('/api/discover/collections/search/v4', query);

/**
 * Custom filters have their own path but answer with the `collection` shape, so the result can be
 * used like that of `fetchCollectionByHash`. The hash doesn't tell which of the two to call; the
 * caller has to know.
 */
export const fetchCategoryByHash = (hash: string) =>
  api.expecting(inData(collection)).get(path`/api/discover/custom-filters/by-hash/${hash}/v1`);

export const fetchCollectionByHash = (hash: string) =>
  api.expecting(inData(collection)).get(path`/api/discover/collections/by-hash/${hash}/v1`);

/**
 * The answer is expected to be a bare list, not one inside `data` as for the tabs and sliders.
 */
export const fetchColors = () => api.expecting(list(color)).get('/api/discover/colors/v1');

export const searchPeople = (query: DiscoverQuery) =>
  api.expecting(numberedPage(user)).search('/api/discover/users/search/v2', query);

export const searchBrands = (query: DiscoverQuery) =>
  api.expecting(numberedPage(brand)).search('/api/discover/brands/search/v2', query);

export const fetchPostsSearch = (query: DiscoverQuery) =>
  api.expecting(numberedPage(post)).search('/api/discover/posts/search/v3', query);

export const fetchProductsSearch = (query: DiscoverQuery) =>
  api.expecting(numberedPage(product)).search('/api/discover/products/search/v2', query);

/** `groupKey` names the list in the app; the server has no use for it. */
export const fetchSearchFilters = ({
  type,
  groupKey,
  ...query
}: DiscoverQuery & { type: string; groupKey?: string; collectionId?: string }) =>
  api.expecting(filterOptions).search(path`/api/discover/${type}/get-filters/v5`, query);
