/*
 * Builds the searches of the shop, with their filters and sort orders. The searches for one kind
 * of result all pass through the private `search`, which pairs the shape of an item with a path
 * and wraps it in `halPage`. The others call the client directly, as they take no page.
 */
import { api } from '../client';
import { brand } from '../records/catalogue';
import { halPage } from '../records/common';
import { post, product, user } from '../records/content';
import {
  collection,
  type DiscoverQuery,
  filterOptions,
  shopSlider,
  sortOption,
} from '../records/discover';
import type { Shape } from '../shape';

/** A few results of every kind. */
export const fetchShopGroupsSearch = (query: DiscoverQuery) =>
  api.expecting(halPage(shopSlider)).search('/shop/discover/groups/search/v1', query);

/**
 * Both fields are required, so a caller always chooses its page. Page 2 with a limit of 20 ends
 * the path in `?page=2&limit=20`, and the other fields form the query proper.
 */
export type PagedQuery = DiscoverQuery & { page: number; limit: number };

/** These searches take their page in the query string, not in the body. */
const search = <Item>(
  item: Shape<Item>,
  searchPath: string,
  { page, limit, ...query }: PagedQuery,
) =>
  api
    .expecting(halPage(item))
    .search(
      `${searchPath}?page=${encodeURIComponent(page)}&limit=${encodeURIComponent(limit)}`,
      query,
    );

export const fetchSearchBoxBrands = (query: PagedQuery) =>
  search(brand, '/shop/discover/brands/search/v1', query);

export const fetchSearchBoxCollections = (query: PagedQuery) =>
  search(collection, '/shop/discover/collections/search/v1', query);

/**
 * Live shows are read with the same `post` shape as the results of `fetchSearchBoxPosts`.
 */
export const fetchSearchBoxLives = (query: PagedQuery) =>
  search(post, '/shop/discover/live-shopping-shows/search/v1', query);

export const fetchSearchBoxPosts = (query: PagedQuery) =>
  search(post, '/shop/discover/posts/search/v1', query);

export const fetchSearchBoxProducts = (query: PagedQuery) =>
  search(product, '/shop/discover/products/search/v1', query);

export const fetchSearchBoxUsers = (query: PagedQuery) =>
  search(user, '/shop/discover/users/search/v1', query);

/**
 * Takes the query without a page and expects `filterOptions` itself, not wrapped in `halPage`.
 */
export const fetchSearchBoxFiltersProducts = (query: DiscoverQuery) =>
  api.expecting(filterOptions).search('/shop/discover/product-filters/search/v1', query);

export const fetchSearchBoxFiltersPosts = (query: DiscoverQuery) =>
  api.expecting(filterOptions).search('/shop/discover/post-filters/search/v1', query);

/**
 * Takes no query, so the sort options can't depend on what is searched for.
 */
export const fetchSearchBoxSortProducts = () =>
  api.expecting(halPage(sortOption)).get('/shop/discover/product-sort-options/v1');

export const fetchSearchBoxSortPosts = () =>
  api.expecting(halPage(sortOption)).get('/shop/discover/post-sort-options/v1');
