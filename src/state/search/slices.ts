/*
 * Gathers the slices of the search state into one list, so they can be registered together.
 */
import type { Slice } from '../kit';
import { filters } from './filters';
import { postsSearch } from './postsSearch';
import {
  searchBoxBrands,
  searchBoxCollections,
  searchBoxLives,
  searchBoxPosts,
  searchBoxProducts,
  searchBoxUsers,
} from './searchBox';
import {
  searchBoxFiltersPosts,
  searchBoxFiltersProducts,
  searchBoxSortPosts,
  searchBoxSortProducts,
} from './searchBoxOptions';
import { searchFilters } from './searchFilters';
import { searchPeople } from './searchPeople';
import { shopGroupsSearch } from './shopGroupsSearch';
import { usersSearch } from './usersSearch';

/**
 * The `searchBox` result lists react to the fetch action of `shopGroupsSearch`, so they need to
 * live in the same store as it. A new search slice has to be added here to be part of the list.
 */
export const searchSlices: readonly Slice[] = [
  filters,
  postsSearch,
  searchBoxBrands,
  searchBoxCollections,
  searchBoxFiltersPosts,
  searchBoxFiltersProducts,
  searchBoxLives,
  searchBoxPosts,
  searchBoxProducts,
  searchBoxSortPosts,
  searchBoxSortProducts,
  searchBoxUsers,
  searchFilters,
  searchPeople,
  shopGroupsSearch,
  usersSearch,
];
