import type { BrandRecord } from '@/api/records/brand';
import type { HalPage } from '@/api/records/common';
import type { CollectionRecord, ShopSlider } from '@/api/records/discover';
import type { LiveShowRecord } from '@/api/records/live';
import type { PostRecord } from '@/api/records/post';
import type { ProductRecord } from '@/api/records/product';
import type { UserRecord } from '@/api/records/user';
import { type Route, route } from '../../http/route';
import { listSliders } from '../discover/sliders';
import { halPage } from '../paging';
import {
  findBrands,
  findCollections,
  findPeople,
  findPosts,
  findProducts,
  findShows,
} from './find';

export const searchBoxRoutes: readonly Route[] = [
  route(
    'POST /shop/discover/groups/search/v1',
    (call): HalPage<ShopSlider> => halPage(call, listSliders(call).data),
  ),
  route(
    'POST /shop/discover/brands/search/v1',
    (call): HalPage<BrandRecord> => halPage(call, findBrands(call)),
  ),
  route(
    'POST /shop/discover/collections/search/v1',
    (call): HalPage<CollectionRecord> => halPage(call, findCollections(call)),
  ),
  route(
    'POST /shop/discover/live-shopping-shows/search/v1',
    (call): HalPage<LiveShowRecord> => halPage(call, findShows(call)),
  ),
  route(
    'POST /shop/discover/posts/search/v1',
    (call): HalPage<PostRecord> => halPage(call, findPosts(call)),
  ),
  route(
    'POST /shop/discover/products/search/v1',
    (call): HalPage<ProductRecord> => halPage(call, findProducts(call)),
  ),
  route(
    'POST /shop/discover/users/search/v1',
    (call): HalPage<UserRecord> => halPage(call, findPeople(call)),
  ),
];
