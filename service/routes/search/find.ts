import type { BrandRecord, ProductRecord } from '@/api/records/catalogue';
import type { CollectionRecord, DiscoverQuery } from '@/api/records/discover';
import type { LiveShowRecord } from '@/api/records/live';
import type { PostRecord } from '@/api/records/posts';
import type { UserRecord } from '@/api/records/social';
import type { LookRecord } from '../../builders/aPost';
import { showListedProduct } from '../../world/catalogue/families';
import type { ShopProduct } from '../../world/catalogue/products';
import { listShows } from '../../world/live/shows';
import { type Collection, listProducts, sizesOf } from '../../world/shop';
import { listPeople, showLook, showPerson, type World } from '../../world/world';
import { showBrand } from '../catalogue/brands';
import {
  type Asker,
  asksForProducts,
  describeProduct,
  isChosen,
  type Measures,
  matchesText,
  passesFilters,
  sortBy,
} from './query';

// The one search. The Shop's lists, its rows, the search box and the filters' counts all come from it.

const priceOf = (product: ProductRecord | undefined) => product?.specialPrice ?? product?.rrp ?? 0;

const PRODUCT_MEASURES: Measures<ShopProduct> = {
  keptByStyleSku: ({ hasBoughtNo }) => hasBoughtNo,
  recentRequestedCount: ({ hasBoughtNo }) => hasBoughtNo,
  createdAt: ({ createdAt }) => createdAt,
  price: priceOf,
};

const POST_MEASURES: Measures<LookRecord> = {
  keptByStyleSku: ({ item }) => item?.hasBoughtNo,
  createdAt: ({ createdAt }) => createdAt,
  price: ({ item }) => priceOf(item),
  voteResult: ({ voteResult }) => voteResult,
  voted: ({ voted }) => voted,
};

/** Every size that the query finds. A product without a gender is for everybody. */
export const findSizes = ({ shop }: World, query: DiscoverQuery) =>
  shop.products.filter(
    product =>
      (!product.gender || isChosen(query.gender, product.gender)) &&
      passesFilters(shop, query, product) &&
      matchesText(query, describeProduct(product)),
  );

/** Each product once, in a size that was asked for. Without a sort the best sellers come first. */
export const findProducts = ({ world, account }: Asker, query: DiscoverQuery): ProductRecord[] =>
  sortBy(
    listProducts({ products: findSizes(world, query) }),
    { ...query, sort: query.sort?.length ? query.sort : 'bestSelling' },
    PRODUCT_MEASURES,
  ).map(product => showListedProduct(world, account, product));

/** The sizes of what a look or a show presents. */
const sizesIn = ({ shop }: World, { item, products = [] }: LookRecord) =>
  [item, ...products].flatMap(one => sizesOf(shop, one?.sizelessSku ?? ''));

/** The looks or shows that the query finds, each with the sizes for which it does. */
export const findPresented = (world: World, posts: readonly LookRecord[], query: DiscoverQuery) =>
  posts.flatMap(post => {
    const { user, title, gender } = post;
    const all = sizesIn(world, post);
    const sizes = all.filter(size => passesFilters(world.shop, query, size));
    const isFound =
      (!gender || isChosen(query.gender, [gender])) &&
      (sizes.length > 0 || !asksForProducts(query)) &&
      matchesText(query, [title, user?.username, user?.name, ...all.flatMap(describeProduct)]);
    return isFound ? [{ post, sizes }] : [];
  });

const findAmong = (world: World, posts: readonly LookRecord[], query: DiscoverQuery) =>
  sortBy(
    findPresented(world, posts, query).map(({ post }) => post),
    query,
    POST_MEASURES,
  );

export const findPosts = ({ world, account }: Asker, query: DiscoverQuery): PostRecord[] =>
  findAmong(world, world.looks, query).map(look => showLook(world, account, look));

export const findShows = ({ world }: Asker, query: DiscoverQuery): LiveShowRecord[] =>
  findAmong(world, listShows(world), query);

/** The filters find a brand by its products; the text finds it by its own name. */
export const findBrands = (asker: Asker, query: DiscoverQuery): BrandRecord[] => {
  const sizes = findSizes(asker.world, { ...query, query: '' });
  const isNarrowed = asksForProducts(query) || !!query.gender?.length;
  const found = asker.world.shop.brands.filter(
    ({ _id, name }) =>
      matchesText(query, [name]) && (!isNarrowed || sizes.some(({ brandId }) => brandId === _id)),
  );
  return sortBy(found, query, {
    name: ({ name }) => name,
    followers: ({ followers }) => followers,
    views: ({ views }) => views,
  }).map(brand => showBrand(asker, brand));
};

const POSTS_OF_A_PERSON = 10;

/** Everybody but the customer, the most followed first. A private profile shows no looks. */
export const findPeople = ({ world, account }: Asker, query: DiscoverQuery): UserRecord[] => {
  const found = listPeople(world).filter(
    ({ _id, username, name, surname, gender }) =>
      _id !== account?.user._id &&
      isChosen(query.gender, [gender]) &&
      matchesText(query, [username, name, surname]),
  );
  return sortBy(found, { sort: 'followers' }, { followers: ({ followers }) => followers ?? 0 })
    .map(person => showPerson(world, account, person))
    .filter(({ isFollowing }) => !(query.excludeFollowed && isFollowing))
    .map(person => ({
      ...person,
      posts: world.looks
        .filter(({ user }) => user?._id === person._id && person.isPublic !== false)
        .slice(0, POSTS_OF_A_PERSON)
        .map(look => showLook(world, account, look)),
    }));
};

export const showCollection = (
  world: World,
  { productIds: _, ...collection }: Collection,
): CollectionRecord => ({
  ...collection,
  productsNumber: listProducts({ products: findSizes(world, { ...collection.filters }) }).length,
});

/** The collections with a product that the filters find, and a name or a product that the text does. */
export const findCollections = ({ world }: Asker, query: DiscoverQuery): CollectionRecord[] =>
  world.shop.collections
    .filter(({ name, filters }) => {
      const specials = [...(query.specials ?? []), ...(filters?.specials ?? [])];
      const text = matchesText(query, [name]) ? '' : query.query;
      return findSizes(world, { ...filters, ...query, specials, query: text }).length > 0;
    })
    .map(collection => showCollection(world, collection));
