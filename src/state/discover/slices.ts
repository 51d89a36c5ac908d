/*
 * Gathers the slices of this folder into one list, typed as plain `Slice`, so its reader sees none
 * of their own selectors; code that needs those imports the slice itself.
 */
import type { Slice } from '../kit';
import { brandSliders, brandTrendingSliders } from './brandSliders';
import { brandsFollowedBy } from './brandsFollowedBy';
import { brandsSearch } from './brandsSearch';
import { collection } from './collection';
import { collectionFilters } from './collectionFilters';
import { collectionProducts } from './collectionProducts';
import { collectionProductsFilter } from './collectionProductsFilter';
import { collectionsSearch } from './collectionsSearch';
import { color, colors } from './color';
import { departmentStats } from './departmentStats';
import { productsSearch } from './productsSearch';
import { shop } from './shop';
import { shopTabs } from './shopTabs';
import { brandTrends, departmentSliders } from './sliderLists';

/**
 * Searches that `SEARCHES` takes from other folders, such as `postsSearch` and `liveSearch`, are
 * not in this list.
 */
export const discoverSlices: readonly Slice[] = [
  brandSliders,
  brandTrendingSliders,
  brandTrends,
  brandsFollowedBy,
  brandsSearch,
  collection,
  collectionFilters,
  collectionProducts,
  collectionProductsFilter,
  collectionsSearch,
  color,
  colors,
  departmentSliders,
  departmentStats,
  productsSearch,
  shop,
  shopTabs,
];
