import type { DiscoverQuery, FilterItem, FilterOptions } from '@/api/records/discover';
import { type Call, type Route, route } from '../../http/route';
import type { ShopProduct } from '../../world/catalogue/products';
import type { SizeField } from '../../world/catalogue/styles';
import type { World } from '../../world/world';
import { halPage } from '../paging';
import { findPresented, findSizes } from './find';
import { readSearch, SIZE_FIELDS } from './query';

const PRODUCT_SORTS: FilterItem[] = [
  { value: 'bestSelling', label: 'Best sellers', posts: 'mostVoted' },
  { value: 'new', label: 'Newest', posts: 'new' },
  { value: 'cheapest', label: 'Lowest price', posts: 'cheapest' },
  { value: 'dearest', label: 'Highest price', posts: 'dearest' },
];

const POST_SORTS: FilterItem[] = [
  { value: 'topRated', label: 'Top rated' },
  { value: 'mostVoted', label: 'Most votes' },
  { value: 'new', label: 'Newest' },
];

/** What a search finds, for counting: each result by its id, with a size for which it is found. */
type Search = (world: World, query: DiscoverQuery) => { id: string; size: ShopProduct }[];

const searchProducts: Search = (world, query) =>
  findSizes(world, query).map(size => ({ id: size.sizelessSku, size }));

const searchPosts: Search = (world, query) =>
  findPresented(world, world.looks, query).flatMap(({ post, sizes }) =>
    sizes.map(size => ({ id: post._id, size })),
  );

type Facet = {
  read: (product: ShopProduct) => string | readonly string[] | undefined;
  /** The choices that an option of this filter takes the place of. */
  replaces: readonly (keyof DiscoverQuery)[];
  /** What an option says besides its name, by one of its products. */
  describe?: (product: ShopProduct, world: World) => Partial<FilterItem>;
  /** Sizes keep the order in which products list them. */
  keepsOrder?: boolean;
};

const sizeFacet = (field: SizeField): Facet => ({
  read: ({ sizeField, size, stock }) => (sizeField === field && stock !== 0 ? size : undefined),
  replaces: SIZE_FIELDS,
  keepsOrder: true,
});

const FACETS: Readonly<Record<string, Facet>> = {
  category: {
    read: ({ category }) => category,
    replaces: ['category', 'subCategory', 'subCategory2'],
    keepsOrder: true,
  },
  subCategory: {
    read: ({ subCategory }) => subCategory,
    replaces: ['subCategory', 'subCategory2'],
    describe: ({ category }) => ({ parent: category }),
    keepsOrder: true,
  },
  subCategory2: {
    read: ({ subCategory2 }) => subCategory2,
    replaces: ['subCategory2'],
    describe: ({ subCategory }) => ({ parent: subCategory }),
  },
  brand: {
    read: ({ brandName }) => brandName,
    replaces: ['brand'],
    describe: ({ brandId }, { shop }) => ({
      logoUrl: shop.brands.find(({ _id }) => _id === brandId)?.logoUrl,
    }),
  },
  color: { read: ({ color }) => color, replaces: ['color'] },
  skincareConcerns: { read: ({ concerns }) => concerns, replaces: ['skincareConcerns'] },
  ...Object.fromEntries(SIZE_FIELDS.map(field => [field, sizeFacet(field)])),
};

/**
 * Each option counts what the list would hold if it were the only choice of its filter. One that
 * would leave nothing is not offered: some sheets draw whatever they get.
 */
const listOptions = (world: World, query: DiscoverQuery, search: Search, facet: Facet) => {
  const { read, replaces, describe, keepsOrder } = facet;
  const results = search(world, {
    ...query,
    ...Object.fromEntries(replaces.map(name => [name, undefined])),
  });
  const valuesOf = (product: ShopProduct) => [read(product) ?? []].flat();
  const values = keepsOrder
    ? world.shop.products.flatMap(product => valuesOf({ ...product, stock: 1 }))
    : world.shop.products.flatMap(valuesOf).sort();
  return [...new Set(values)].flatMap((value): FilterItem[] => {
    const found = results.filter(({ size }) => valuesOf(size).includes(value));
    const count = new Set(found.map(({ id }) => id)).size;
    return found[0] ? [{ value, label: value, count, ...describe?.(found[0].size, world) }] : [];
  });
};

const listFilters = ({ world }: Call, query: DiscoverQuery, search: Search): FilterOptions => ({
  sort: PRODUCT_SORTS,
  gender: [
    { value: 'female', label: 'Women' },
    { value: 'male', label: 'Men' },
  ],
  ...Object.fromEntries(
    Object.entries(FACETS).map(([name, facet]) => [name, listOptions(world, query, search, facet)]),
  ),
});

/** The Shop's own sheet names no gender, though its results will be for the customer's. */
const readSheetQuery = (call: Call): DiscoverQuery => {
  const query = readSearch(call);
  const gender = call.account?.user.feedPreference === 'for-men' ? 'male' : 'female';
  return 'collectionId' in query ? query : { gender: [gender], ...query };
};

const listSorts = (call: Call, sorts: readonly FilterItem[]) =>
  halPage(
    call,
    sorts.map(({ label, value }) => ({ label, value: [value] })),
  );

export const filterRoutes: readonly Route[] = [
  route('POST /api/discover/:type/get-filters/v5', call =>
    listFilters(
      call,
      readSheetQuery(call),
      call.values.type === 'posts' ? searchPosts : searchProducts,
    ),
  ),
  route('POST /shop/discover/product-filters/search/v1', call =>
    listFilters(call, readSearch(call), searchProducts),
  ),
  route('POST /shop/discover/post-filters/search/v1', call =>
    listFilters(call, readSearch(call), searchPosts),
  ),
  route('GET /shop/discover/product-sort-options/v1', call => listSorts(call, PRODUCT_SORTS)),
  route('GET /shop/discover/post-sort-options/v1', call => listSorts(call, POST_SORTS)),
];
