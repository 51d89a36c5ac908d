import { isRecord } from '@/utils/equality';
import {
  anything,
  either,
  keyed,
  list,
  listOrEmpty,
  needed,
  nullable,
  number,
  oneOf,
  or,
  record,
  type Shape,
  table,
  text,
  type ValueOf,
  word,
} from '../shape';
import { brand } from './catalogue';
import { numberedPageMeta, searchInsights } from './common';
import { post, product, user } from './content';
import { liveGroup } from './live';

/** Fields to sort by, in turn, or the value of a sort that the server offered, bare or in a list. */
export type SortValue = string | string[] | Record<string, 'asc' | 'desc'>[];

const texts = list(text);

const sort: Shape<SortValue> = sent =>
  Array.isArray(sent) && sent.some(isRecord)
    ? list(table(oneOf('asc', 'desc')))(sent)
    : either(text, texts)(sent);

/** What narrows a list: each field holds the values of the chosen options. */
const filters = record({
  gender: nullable(texts),
  category: texts,
  subCategory: texts,
  subCategory2: texts,
  brand: texts,
  color: texts,
  topSize: texts,
  bottomSize: texts,
  jeansSize: texts,
  skincareConcerns: texts,
  specials: texts,
});
export type DiscoverFilters = ValueOf<typeof filters>;

export type DiscoverQuery = DiscoverFilters & {
  query?: string;
  page?: number;
  limit?: number;
  order?: string;
  sort?: SortValue;
  /** Asks for further lists of options. */
  params?: Record<string, number> | null;
  excludeFollowed?: boolean;
  isInStock?: { gte: number };
  brandId?: string;
  departmentId?: string;
};

const filterItem = record({
  value: needed(text),
  label: or(text, ''),
  /** How many results the option has. Without it the server didn't count. */
  count: nullable(number),
  /** A subcategory's department. */
  parent: text,
  /** A sort's value in searches of posts. */
  posts: text,
  /** Only of brands. */
  logoUrl: text,
});
export type FilterItem = ValueOf<typeof filterItem>;

/** The options of each filter. */
export type FilterOptions = Partial<Record<keyof DiscoverFilters | 'sort', FilterItem[]>>;

export const filterOptions: Shape<FilterOptions> = table(list(filterItem));

export type SearchFilterKey =
  'sort' | 'category' | 'subCategory' | 'subCategory2' | 'brand' | 'skincareConcerns';

/** What narrows one list of the search box's results. "sort" holds one option at most. */
export type SelectedFilters = {
  readonly [Key in SearchFilterKey]?: readonly Pick<FilterItem, 'label' | 'value'>[];
};

export const sortOption = record({ label: or(text, ''), value: needed(texts) });
export type SearchSortOption = ValueOf<typeof sortOption>;

export const shopTab = record({
  value: needed(text),
  label: or(text, ''),
  type: needed(word<'post' | 'product' | 'brand' | 'user' | 'liveShoppingShow' | 'department'>()),
  sort,
  filters,
  componentType: text,
  /** Only of departments. */
  meta: record({
    departmentId: text,
    order: number,
    image: text,
    blurHash: text,
    displayLabel: text,
  }),
});
export type ShopTabItem = ValueOf<typeof shopTab>;

export const collection = keyed({
  label: text,
  name: text,
  image: text,
  blurHash: text,
  shareLink: text,
  views: number,
  productsNumber: number,
  /** What the collection's products have in common. */
  filters,
  sort,
  searchInsights,
});
export type CollectionRecord = ValueOf<typeof collection>;

export const color = record({ name: needed(text), hexColor: text });
export type ColorRecord = ValueOf<typeof color>;

const slider = <Item>(item: Shape<Item>) =>
  record({
    type: needed(text),
    /** How the row is drawn, where that is not the type's own way. */
    componentType: text,
    label: text,
    name: text,
    totalLabel: text,
    /** The search behind the row, with `order` and `filters`. */
    sort,
    order: text,
    filters,
    data: listOrEmpty(item),
    meta: numberedPageMeta,
  });

const SLIDERS = {
  post: slider(post),
  review: slider(post),
  liveShoppingShow: slider(post),
  product: slider(product),
  brand: slider(brand),
  collection: slider(collection),
  user: slider(user),
  liveFittingRoomGroup: slider(liveGroup),
};

type Sliders = {
  [Type in keyof typeof SLIDERS]: ValueOf<(typeof SLIDERS)[Type]> & { type: Type };
};

/** A row of the shop: the first page of a search. */
export type ShopSlider = Sliders[keyof Sliders];

export type BrandSlider = Sliders['brand'];

export const brandSlider = SLIDERS.brand as Shape<BrandSlider>;

const unknownSlider = slider(anything);

/** A row of the shop, whose type says what it lists. */
export const shopSlider = (sent => {
  const type = isRecord(sent) && sent.type;
  const known = Object.entries(SLIDERS).find(([name]) => name === type)?.[1];
  return (known ?? unknownSlider)(sent);
}) as Shape<ShopSlider>;
