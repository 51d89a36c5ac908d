/*
 * Maps a row's type to the search that stores its items, and narrows a plain text to such a type.
 */
import { liveGroupSearch, liveSearch } from '../live/liveSearches';
import { postsSearch } from '../search/postsSearch';
import { usersSearch } from '../search/usersSearch';
import { brandsSearch } from './brandsSearch';
import { collectionsSearch } from './collectionsSearch';
import { productsSearch } from './productsSearch';

/** The slice that holds the items of each type of row. */
export const SEARCHES = {
  product: productsSearch,
  post: postsSearch,
  brand: brandsSearch,
  collection: collectionsSearch,
  user: usersSearch,
  liveShoppingShow: liveSearch,
  liveFittingRoomGroup: liveGroupSearch,
};

export type SearchType = keyof typeof SEARCHES;

/**
 * Only own keys count, so an inherited name such as "constructor" is refused, and so is "review",
 * which has no entry.
 */
export const isSearchType = (type: string | undefined): type is SearchType =>
  type !== undefined && Object.hasOwn(SEARCHES, type);
