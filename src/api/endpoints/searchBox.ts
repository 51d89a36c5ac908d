/*
 * Builds the same kind of request for each sort of search result: a POST with the filters as its
 * body and the page in the URL. The private `search` puts the two together, and the exported
 * functions supply a path and the type of an item. The types exist only at compile time, and no
 * shape is passed to the client, so a path paired with the wrong record type would still compile.
 */
import { api } from '../client';
import type { BrandRecord } from '../records/brand';
import type { HalPage } from '../records/common';
import type {
  CollectionRecord,
  DiscoverQuery,
  FilterOptions,
  SearchSortOption,
  ShopSlider,
} from '../records/discover';
import type { LiveShowRecord } from '../records/live';
import type { PostRecord } from '../records/post';
import type { ProductRecord } from '../records/product';
import type { UserRecord } from '../records/user';

/** A few results of every kind. */
export const fetchShopGroupsSearch = (query: DiscoverQuery) =>
  api.post<HalPage<ShopSlider>>('/shop/discover/groups/search/v1', query);

/**
 * `page` and `limit` are taken out before the body is formed: `{ page: 3, limit: 10, ...filters }`
 * posts only the filters, to a path ending in `?page=3&limit=10`.
 */
export type PagedQuery = DiscoverQuery & { page: number; limit: number };

/** These searches take their page in the query string, not in the body. */
const search = <Item>(searchPath: string, { page, limit, ...query }: PagedQuery) =>
  api.post<HalPage<Item>>(
    `${searchPath}?page=${encodeURIComponent(page)}&limit=${encodeURIComponent(limit)}`,
    query,
  );

/**
 * The type argument has to be written out, as nothing in the arguments lets TypeScript infer
 * `Item`.
 */
export const fetchSearchBoxBrands = (query: PagedQuery) =>
  search<BrandRecord>('/shop/discover/brands/search/v1', query);

export const fetchSearchBoxCollections = (query: PagedQuery) =>
  search<CollectionRecord>('/shop/discover/collections/search/v1', query);

export const fetchSearchBoxLives = (query: PagedQuery) =>
  search<LiveShowRecord>('/shop/discover/live-shopping-shows/search/v1', query);

export const fetchSearchBoxPosts = (query: PagedQuery) =>
  search<PostRecord>('/shop/discover/posts/search/v1', query);

export const fetchSearchBoxProducts = (query: PagedQuery) =>
  search<ProductRecord>('/shop/discover/products/search/v1', query);

export const fetchSearchBoxUsers = (query: PagedQuery) =>
  search<UserRecord>('/shop/discover/users/search/v1', query);

/**
 * Answers with plain `FilterOptions`, not a `HalPage`, so it can't go through `search`.
 */
export const fetchSearchBoxFiltersProducts = (query: DiscoverQuery) =>
  api.post<FilterOptions>('/shop/discover/product-filters/search/v1', query);

export const fetchSearchBoxFiltersPosts = (query: DiscoverQuery) =>
  api.post<FilterOptions>('/shop/discover/post-filters/search/v1', query);

/**
 * A plain GET without a query; the options are the same request whatever the customer searches
 * for.
 */
export const fetchSearchBoxSortProducts = () =>
  api.get<HalPage<SearchSortOption>>('/shop/discover/product-sort-options/v1');

export const fetchSearchBoxSortPosts = () =>
  api.get<HalPage<SearchSortOption>>('/shop/discover/post-sort-options/v1');
