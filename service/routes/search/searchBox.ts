import type { Keyed } from '@/api/records/common';
import type { DiscoverQuery } from '@/api/records/discover';
import { hashOf } from '../../builders/ids';
import { type Call, type Route, route } from '../../http/route';
import { halPage } from '../paging';
import {
  findBrands,
  findCollections,
  findPeople,
  findPosts,
  findProducts,
  findShows,
} from './find';
import { type Asker, readSearch } from './query';

type Find = (asker: Asker, query: DiscoverQuery) => Keyed[];

/** People and shows are looked for by name, whatever the shop's gender. */
const forEverybody =
  (find: Find): Find =>
  (asker, query) =>
    find(asker, { ...query, gender: null });

// The search box's rows say more of a result than the Shop's tiles do.
const findRequested: Find = (asker, query) =>
  findProducts(asker, query).map(product => ({
    requestedCount: product.hasBoughtNo ?? 0,
    ...product,
  }));

const findDescribed: Find = (asker, query) =>
  findPosts(asker, query).map(look => ({ description: look.item?.description, ...look }));

const GROUPS = [
  { type: 'product', label: 'Products', path: 'products', find: findRequested },
  { type: 'post', label: 'Looks', path: 'posts', find: findDescribed },
  { type: 'brand', label: 'Brands', path: 'brands', find: findBrands },
  { type: 'collection', label: 'Collections', path: 'collections', find: findCollections },
  { type: 'user', label: 'People', path: 'users', find: forEverybody(findPeople) },
  {
    type: 'liveShoppingShow',
    label: 'Live Shows',
    path: 'live-shopping-shows',
    find: forEverybody(findShows),
  },
] as const;

const PREVIEW_SIZE = 3;

/** Each result says where it stood in which search, for the click that the app may report. */
const search = (call: Call, find: Find) => {
  const query = readSearch(call);
  const searchSessionId = hashOf(JSON.stringify(query));
  return find(call, query).map((record, index) => ({
    ...record,
    searchInsights: { objectID: record._id ?? record.id, position: index + 1, searchSessionId },
  }));
};

export const searchBoxRoutes: readonly Route[] = [
  route('POST /shop/discover/groups/search/v1', call =>
    halPage(
      call,
      GROUPS.map(({ type, label, find }) => ({
        type,
        label,
        data: search(call, find).slice(0, PREVIEW_SIZE),
      })),
    ),
  ),
  ...GROUPS.map(({ path, find }) =>
    route(`POST /shop/discover/${path}/search/v1`, call => halPage(call, search(call, find))),
  ),
];
