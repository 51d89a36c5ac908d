import type { DiscoverQuery, SortValue } from '@/api/records/discover';
import { type Call, readBody } from '../../http/route';
import type { ShopProduct } from '../../world/catalogue/products';
import type { Shop } from '../../world/shop';

export const SIZE_FIELDS = ['topSize', 'bottomSize', 'jeansSize'] as const;

/** Who asks, and of which world. A search needs no more of a request. */
export type Asker = Pick<Call, 'world' | 'account'>;

export const readSearch = (call: Pick<Call, 'body'>): DiscoverQuery => readBody(call);

/** Every word that was typed stands in one of the texts. */
export const matchesText = (
  { query = '' }: DiscoverQuery,
  texts: readonly (string | null | undefined)[],
) => {
  const haystack = texts.join(' ').toLowerCase();
  return `${query ?? ''}`
    .toLowerCase()
    .split(/\s+/)
    .every(word => haystack.includes(word.replace(/^[@#]/, '')));
};

/** Nothing is chosen, or one of the values is. */
export const isChosen = (
  chosen: readonly string[] | null | undefined,
  values: readonly (string | null | undefined)[],
) => !chosen?.length || values.some(value => !!value && chosen.includes(value));

export const describeProduct = (product: ShopProduct) => [
  product.description,
  product.brandName,
  product.color,
  product.category,
  product.subCategory,
  product.subCategory2,
  ...(product.concerns ?? []),
];

const NEW_FOR = 45 * 86_400_000;

/**
 * The names by which a list of the shop picks its products. Rows use them in place of a category,
 * which the filter sheet would replace by its own.
 */
const specialsOf = ({ collections }: Shop, product: ShopProduct) => [
  product.category,
  product.subCategory,
  product.subCategory2,
  ...(product.specialPrice ? ['sale'] : []),
  ...(Date.now() - Date.parse(product.createdAt ?? '') < NEW_FOR ? ['new'] : []),
  ...collections.flatMap(({ productIds, filters }) =>
    productIds.includes(product.styleId ?? '') ? (filters?.specials ?? []) : [],
  ),
];

/** Sizes of different kinds are alternatives: no product has both a top size and a jeans size. */
const hasChosenSize = (query: DiscoverQuery, { sizeField, size, stock }: ShopProduct) =>
  SIZE_FIELDS.every(field => !query[field]?.length) ||
  (stock !== 0 && !!sizeField && !!size && !!query[sizeField]?.includes(size));

/** Whether one size of a product passes the filters, gender and text aside. */
export const passesFilters = (shop: Shop, query: DiscoverQuery, product: ShopProduct) =>
  isChosen(query.category, [product.category]) &&
  isChosen(query.subCategory, [product.subCategory]) &&
  // A collection sends its chip under this name, whichever level the chip came from.
  isChosen(query.subCategory2, [product.subCategory2, product.subCategory]) &&
  isChosen(query.brand, [product.brandName]) &&
  (!query.brandId || query.brandId === product.brandId) &&
  isChosen(query.color, [product.color]) &&
  isChosen(query.skincareConcerns, product.concerns ?? []) &&
  hasChosenSize(query, product) &&
  (product.stock ?? 0) >= (query.isInStock?.gte ?? 0) &&
  (!query.specials?.length || query.specials.every(one => specialsOf(shop, product).includes(one)));

const PRODUCT_FILTERS = [
  'category',
  'subCategory',
  'subCategory2',
  'brand',
  'brandId',
  'color',
  'skincareConcerns',
  'specials',
  ...SIZE_FIELDS,
] as const;

/** The query asks something of products, which a thing without any can't meet. */
export const asksForProducts = (query: DiscoverQuery) =>
  PRODUCT_FILTERS.some(name => !!query[name]?.length);

/** A sort by name stands for a field and its direction. */
const NAMED_SORTS: Readonly<Record<string, Record<string, 'asc' | 'desc'>>> = {
  bestSelling: { keptByStyleSku: 'desc' },
  new: { createdAt: 'desc' },
  cheapest: { price: 'asc' },
  dearest: { price: 'desc' },
  topRated: { voteResult: 'desc' },
  mostVoted: { voted: 'desc' },
};

const toSteps = (sort: SortValue | undefined, order: string) =>
  [sort ?? []]
    .flat()
    .flatMap(step =>
      Object.entries(typeof step === 'string' ? (NAMED_SORTS[step] ?? { [step]: order }) : step),
    );

export type Measures<Item> = Readonly<Record<string, (item: Item) => number | string | undefined>>;

/** Sorts by the query's fields in turn. One that these items don't have decides nothing. */
export const sortBy = <Item>(
  items: readonly Item[],
  { sort, order = 'desc' }: DiscoverQuery,
  measures: Measures<Item>,
) => {
  const steps = toSteps(sort, order);
  return [...items].sort((one, other) => {
    for (const [field, direction] of steps) {
      const [a = 0, b = 0] = [one, other].map(item => measures[field]?.(item));
      if (a !== b) {
        return a < b === (direction === 'asc') ? -1 : 1;
      }
    }
    return 0;
  });
};
