/*
 * Finds collections, either one by the hash of its id or a page of those that suit a search.
 */
import type { NumberedPage } from '@/api/records/common';
import type { CollectionRecord } from '@/api/records/discover';
import { hashOf } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, route } from '../../http/route';
import { numberedPage } from '../paging';
import { findCollections, showCollection } from '../search/find';
import { readSearch } from '../search/query';

const findCollection = ({ world, values }: Call<{ hash: string }>): { data: CollectionRecord } => {
  // The address holds a hash and not the id, so each collection's id is hashed and compared until
  // one fits.
  const collection = world.shop.collections.find(({ id }) => hashOf(id) === values.hash);
  if (!collection) {
    throw new Refusal(404, 'DC404', 'This collection is gone.');
  }
  return { data: showCollection(world, collection) };
};

/**
 * Both addresses by hash share one handler and give the same answer. The search reads its terms
 * from the call, finds the collections, and then cuts the page.
 */
export const collectionRoutes: readonly Route[] = [
  route('GET /api/discover/custom-filters/by-hash/:hash/v1', findCollection),
  route('GET /api/discover/collections/by-hash/:hash/v1', findCollection),
  route(
    'POST /api/discover/collections/search/v4',
    (call): NumberedPage<CollectionRecord> =>
      numberedPage(call, findCollections(call, readSearch(call))),
  ),
];
