/*
 * Answers the searches of the shop: products, brands, looks, people, collections and live shows,
 * with the filters, tabs and sliders around them. Most handlers read the same query from the body,
 * narrow a list held by the world, and shape the matches for the customer. The same finders serve
 * two families of addresses, which differ in how a page is wrapped: numbered pages under
 * /api/discover and HAL pages under /shop/discover. Pages are cut last, from the full list of
 * matches.
 */
import type { BrandRecord } from '@/api/records/brand';
import type { HalPage, NumberedPage } from '@/api/records/common';
import type {
  BrandSlider,
  CollectionRecord,
  ColorRecord,
  DiscoverQuery,
  FilterOptions,
  SearchSortOption,
  ShopSlider,
  ShopTabItem,
} from '@/api/records/discover';
import type { LiveShowRecord } from '@/api/records/live';
import type { PostRecord } from '@/api/records/post';
import type { ProductRecord } from '@/api/records/product';
import type { UserRecord } from '@/api/records/user';
import { hashOf } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route } from '../../http/route';
import { type Collection, listProducts } from '../../world/shop';
import { listPeople, showLook, showPerson, showProduct } from '../../world/world';
import { halPage, numberedPage } from '../paging';

/**
 * The body is read again by each function that needs it, so the finders need nothing but the call.
 * Any field may be missing, and the readers below allow for that.
 */
const queryOf = (call: Call) => readBody<DiscoverQuery & { collectionId: string }>(call);

/** Whether any of the texts holds what the customer typed. */
const finds = (call: Call, ...texts: (string | null | undefined)[]) => {
  // Spaces around the query and its case do not count. A missing query becomes an empty text,
  // which is part of every text.
  const wanted = (queryOf(call).query ?? '').trim().toLowerCase();
  // A missing text cannot match, not even an empty query. A record with none of its texts is thus
  // left out of every search.
  return texts.some(text => text?.toLowerCase().includes(wanted));
};

/**
 * No choice, or an empty list of choices, lets every value pass. Once something is chosen, a
 * record without a value is left out.
 */
const isChosen = (chosen: readonly string[] | undefined, value: string | undefined) =>
  !chosen?.length || (value !== undefined && chosen.includes(value));

const findProducts = (call: Call): ProductRecord[] => {
  // A single brandId, as a brand's own page would send, takes the place of the chosen brands and
  // is not combined with them.
  const { brand, color, category, brandId } = queryOf(call);
  // A product must pass all four tests: the text and each of the three choices. Its first tag
  // serves as its category. Products are shaped for the customer after the filter, so that work is
  // spared for those left out.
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

const findBrands = (call: Call): BrandRecord[] =>
  call.world.shop.brands.filter(({ name }) => finds(call, name));

/**
 * The typed text may match the wearer's username or the item's description or brand. The brand
 * then narrows the matches, and a look without an item drops out when a brand is asked for.
 */
const findPosts = (call: Call): PostRecord[] => {
  const { world, account } = call;
  const { brandId } = queryOf(call);
  return world.looks
    .filter(({ user, item }) => finds(call, user?.username, item?.description, item?.brandName))
    .filter(({ item }) => !brandId || item?.brandId === brandId)
    .map(look => showLook(world, account, look));
};

/**
 * Both the username and the name are searched, and each match is shown as this account may see it.
 */
const findPeople = (call: Call): UserRecord[] =>
  listPeople(call.world)
    .filter(({ username, name }) => finds(call, username, name))
    .map(person => showPerson(call.world, call.account, person));

/**
 * Takes productIds out of a collection and passes the rest on, so the list of products stays
 * inside the world.
 */
const show = ({ productIds: _, ...collection }: Collection): CollectionRecord => collection;

const findCollections = (call: Call): CollectionRecord[] =>
  call.world.shop.collections.filter(({ name }) => finds(call, name)).map(show);

/**
 * The shows are given as they are, without looking at the query.
 */
const findShows = ({ world }: Call): LiveShowRecord[] => world.shows;

/**
 * The id cannot be read back from the hash, so each collection's id is hashed until one equals the
 * value in the path.
 */
const findCollection = ({ world, values }: Call<{ hash: string }>): { data: CollectionRecord } => {
  const collection = world.shop.collections.find(({ id }) => hashOf(id) === values.hash);
  if (!collection) {
    throw new Refusal(404, 'DC404', 'This collection is gone.');
  }
  return { data: show(collection) };
};

const listFilters = (call: Call): FilterOptions => {
  // The options come from the products that the present query and choices leave, so the counts fit
  // what the customer sees. A chosen colour therefore leaves that colour alone in the list.
  const products = findProducts(call);
  // Gives each value once, in the order first met, with the number of products that have it.
  // Products in red, blue and red give red with 2 and blue with 1; one without a colour adds no
  // option.
  const optionsOf = (read: (product: ProductRecord) => string | undefined) =>
    [...new Set(products.flatMap(product => read(product) ?? []))].map(value => ({
      value,
      label: value,
      count: products.filter(product => read(product) === value).length,
    }));
  // Brands are listed in full and without counts, whatever the query, unlike the colours and
  // categories. Their value is the id, which the product filter compares, and the name is the
  // label.
  return {
    brand: call.world.shop.brands.map(({ _id, name }) => ({ value: _id, label: name })),
    color: optionsOf(({ color }) => color),
    category: optionsOf(({ tags }) => tags?.[0]),
  };
};

/**
 * Both sliders are cut by the same paging values of the call. No value of the path is read, so
 * each address that uses this gives the same rows for the same body.
 */
const listSliders = (call: Call): { data: ShopSlider[] } => ({
  data: [
    { type: 'product', label: 'New in', name: 'newIn', ...numberedPage(call, findProducts(call)) },
    { type: 'post', label: 'Latest looks', name: 'looks', ...numberedPage(call, findPosts(call)) },
  ],
});

/**
 * Wraps the brand search as a single slider, so a typed query narrows its brands too.
 */
const listBrandSliders = (call: Call): { data: BrandSlider[] } => ({
  data: [
    { type: 'brand', label: 'Brands', name: 'brands', ...numberedPage(call, findBrands(call)) },
  ],
});

/**
 * Fixed for every customer, as the tabs route does not look at the call.
 */
const TABS: readonly ShopTabItem[] = [
  { value: 'items', label: 'Items', type: 'product' },
  { value: 'looks', label: 'Looks', type: 'post' },
  { value: 'brands', label: 'Brands', type: 'brand' },
];

/**
 * The one sort order on offer, for products and posts alike.
 */
const SORTS: readonly SearchSortOption[] = [{ label: 'Newest', value: ['-createdAt'] }];

/**
 * Several addresses share a handler, so a change to one finder shows in both families of routes.
 * The colours are the exception: they are gathered from all the shop's products, each name once,
 * without regard to a query.
 */
export const discoverRoutes: readonly Route[] = [
  route('POST /api/discover/tabs/search/v1', () => ({ data: TABS })),
  route('POST /api/discover/departments/:id/stats/v1', () => ({ data: { hasShowOnline: false } })),
  route('POST /api/discover/departments/:id/sliders/v1', listSliders),
  route('POST /api/discover/brands/trends/v2', listSliders),
  route('POST /api/discover/brand-catalog-sliders/search/v1', listBrandSliders),
  route('POST /api/discover/brand-trending-sliders/search/v1', listBrandSliders),
  route('GET /api/discover/custom-filters/by-hash/:hash/v1', findCollection),
  route('GET /api/discover/collections/by-hash/:hash/v1', findCollection),
  route('GET /api/discover/colors/v1', ({ world }): ColorRecord[] =>
    [...new Set(world.shop.products.flatMap(({ color }) => color ?? []))].map(name => ({ name })),
  ),
  route(
    'POST /api/discover/collections/search/v4',
    (call): NumberedPage<CollectionRecord> => numberedPage(call, findCollections(call)),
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
  route('POST /api/discover/:type/get-filters/v5', listFilters),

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
  route('POST /shop/discover/product-filters/search/v1', listFilters),
  route('POST /shop/discover/post-filters/search/v1', listFilters),
  route('GET /shop/discover/product-sort-options/v1', call => halPage(call, SORTS)),
  route('GET /shop/discover/post-sort-options/v1', call => halPage(call, SORTS)),
];
