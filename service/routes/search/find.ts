import type { BrandRecord } from '@/api/records/brand';
import type { CollectionRecord, DiscoverQuery } from '@/api/records/discover';
import type { LiveShowRecord } from '@/api/records/live';
import type { PostRecord } from '@/api/records/post';
import type { ProductRecord } from '@/api/records/product';
import type { UserRecord } from '@/api/records/user';
import { type Call, readBody } from '../../http/route';
import { type Collection, listProducts } from '../../world/shop';
import { listPeople, showLook, showPerson, showProduct } from '../../world/world';

const queryOf = (call: Call) => readBody<DiscoverQuery & { collectionId: string }>(call);

/** Whether any of the texts holds what the customer typed. */
const finds = (call: Call, ...texts: (string | null | undefined)[]) => {
  const wanted = (queryOf(call).query ?? '').trim().toLowerCase();
  return texts.some(text => text?.toLowerCase().includes(wanted));
};

const isChosen = (chosen: readonly string[] | undefined, value: string | undefined) =>
  !chosen?.length || (value !== undefined && chosen.includes(value));

export const findProducts = (call: Call): ProductRecord[] => {
  const { brand, color, category, brandId } = queryOf(call);
  return listProducts(call.world.shop)
    .filter(
      product =>
        finds(call, product.description, product.brandName, product.color) &&
        isChosen(brandId ? [brandId] : brand, product.brandId) &&
        isChosen(color, product.color) &&
        isChosen(category, product.tags?.[0]),
    )
    .map(product => showProduct(call.world, call.account, product));
};

export const findBrands = (call: Call): BrandRecord[] =>
  call.world.shop.brands.filter(({ name }) => finds(call, name));

export const findPosts = (call: Call): PostRecord[] => {
  const { world, account } = call;
  const { brandId } = queryOf(call);
  return world.looks
    .filter(({ user, item }) => finds(call, user?.username, item?.description, item?.brandName))
    .filter(({ item }) => !brandId || item?.brandId === brandId)
    .map(look => showLook(world, account, look));
};

export const findPeople = (call: Call): UserRecord[] =>
  listPeople(call.world)
    .filter(({ username, name }) => finds(call, username, name))
    .map(person => showPerson(call.world, call.account, person));

export const showCollection = ({ productIds: _, ...collection }: Collection): CollectionRecord =>
  collection;

export const findCollections = (call: Call): CollectionRecord[] =>
  call.world.shop.collections.filter(({ name }) => finds(call, name)).map(showCollection);

export const findShows = ({ world }: Call): LiveShowRecord[] => world.shows;
