/*
 * Answers the Shop's tab list, its colours, a live department's state and its searches for people,
 * brands, posts and products. Each search handler turns the call into a query with `readSearch`,
 * hands that to the matching finder and lets `numberedPage` cut the page from what was found.
 */
import type { ColorRecord, ShopTabItem } from '@/api/records/discover';
import { type Call, type Route, route } from '../../http/route';
import { numberedPage } from '../paging';
import { findBrands, findPeople, findPosts, findProducts, findShows } from '../search/find';
import { readSearch } from '../search/query';
import { LIVE_DEPARTMENT, listDepartmentTabs } from './departments';

const listTabs = (call: Call): ShopTabItem[] => {
  // The first department goes right after "Best Sellers" and the rest after "Clothing". With
  // departments A, B and C the order is Best Sellers, A, Looks, Brands, Clothing, B, C, All Shows,
  // People. Without departments both slices are empty and the six fixed tabs remain.
  const departments = listDepartmentTabs(call.world, readSearch(call));
  return [
    // The filter sheets show their results on the tab with this value.
    { value: 'Best Sellers', label: 'Best Sellers', type: 'product' },
    ...departments.slice(0, 1),
    { value: 'Looks', label: 'Looks', type: 'post' },
    { value: 'Brands', label: 'Brands', type: 'brand' },
    { value: 'Clothing', label: 'Clothing', type: 'product', filters: { category: ['Clothing'] } },
    ...departments.slice(1),
    { value: 'All Shows', label: 'All Shows', type: 'liveShoppingShow' },
    { value: 'People', label: 'People', type: 'user' },
  ];
};

/** The Shop's tabs, and the lists that they show. */
export const shopRoutes: readonly Route[] = [
  route('POST /api/discover/tabs/search/v1', call => ({ data: listTabs(call) })),
  route('POST /api/discover/departments/:id/stats/v1', call => ({
    data: {
      hasShowOnline:
        call.values.id === LIVE_DEPARTMENT &&
        findShows(call, {}).some(({ status }) => status === 1),
    },
  })),
  route('GET /api/discover/colors/v1', ({ world }): ColorRecord[] =>
    world.shop.colours.map(({ name, hex }) => ({ name, hexColor: hex })),
  ),
  route('POST /api/discover/users/search/v2', call =>
    numberedPage(call, findPeople(call, readSearch(call))),
  ),
  route('POST /api/discover/brands/search/v2', call =>
    numberedPage(call, findBrands(call, readSearch(call))),
  ),
  route('POST /api/discover/posts/search/v3', call =>
    numberedPage(call, findPosts(call, readSearch(call))),
  ),
  route('POST /api/discover/products/search/v2', call =>
    numberedPage(call, findProducts(call, readSearch(call))),
  ),
];
