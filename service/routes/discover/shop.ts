import type { BrandRecord } from '@/api/records/brand';
import type { NumberedPage } from '@/api/records/common';
import type { ColorRecord, ShopTabItem } from '@/api/records/discover';
import type { PostRecord } from '@/api/records/post';
import type { ProductRecord } from '@/api/records/product';
import type { UserRecord } from '@/api/records/user';
import { type Route, route } from '../../http/route';
import { numberedPage } from '../paging';
import { findBrands, findPeople, findPosts, findProducts } from '../search/find';

const TABS: readonly ShopTabItem[] = [
  { value: 'items', label: 'Items', type: 'product' },
  { value: 'looks', label: 'Looks', type: 'post' },
  { value: 'brands', label: 'Brands', type: 'brand' },
];

/** The Shop's tabs, and the lists that they show. */
export const shopRoutes: readonly Route[] = [
  route('POST /api/discover/tabs/search/v1', () => ({ data: TABS })),
  route('POST /api/discover/departments/:id/stats/v1', () => ({ data: { hasShowOnline: false } })),
  route('GET /api/discover/colors/v1', ({ world }): ColorRecord[] =>
    [...new Set(world.shop.products.flatMap(({ color }) => color ?? []))].map(name => ({ name })),
  ),
  route(
    'POST /api/discover/users/search/v2',
    (call): NumberedPage<UserRecord> => numberedPage(call, findPeople(call)),
  ),
  route(
    'POST /api/discover/brands/search/v2',
    (call): NumberedPage<BrandRecord> => numberedPage(call, findBrands(call)),
  ),
  route(
    'POST /api/discover/posts/search/v3',
    (call): NumberedPage<PostRecord> => numberedPage(call, findPosts(call)),
  ),
  route(
    'POST /api/discover/products/search/v2',
    (call): NumberedPage<ProductRecord> => numberedPage(call, findProducts(call)),
  ),
];
