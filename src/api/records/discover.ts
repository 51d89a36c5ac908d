import { isRecord } from '@/utils/equality';
import {
  anything,
  either,
  fitFields,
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
} from '../shape';
import { type BrandRecord, brand, type ProductRecord } from './catalogue';
import {
  type Keyed,
  type NumberedPage,
  numberedPageMeta,
  type SearchInsights,
  searchInsights,
} from './common';
import { post, product, user } from './content';
import { type LiveGroupRecord, liveGroup } from './live';
import type { PostRecord } from './posts';
import type { UserRecord } from './social';

/** Fields to sort by, in turn, or the value of a sort that the server offered, bare or in a list. */
export type SortValue = string | string[] | Record<string, 'asc' | 'desc'>[];

/** What narrows a list: each field holds the values of the chosen options. */
export type DiscoverFilters = {
  gender?: string[] | null;
  category?: string[];
  subCategory?: string[];
  subCategory2?: string[];
  brand?: string[];
  color?: string[];
  topSize?: string[];
  bottomSize?: string[];
  jeansSize?: string[];
  skincareConcerns?: string[];
  specials?: string[];
};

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

export type FilterItem = {
  value: string;
  label: string;
  /** How many results the option has. Without it the server didn't count. */
  count?: number | null;
  /** A subcategory's department. */
  parent?: string;
  /** A sort's value in searches of posts. */
  posts?: string;
  /** Only of brands. */
  logoUrl?: string;
};

/** The options of each filter. */
export type FilterOptions = Partial<Record<keyof DiscoverFilters | 'sort', FilterItem[]>>;

export type SearchFilterKey =
  'sort' | 'category' | 'subCategory' | 'subCategory2' | 'brand' | 'skincareConcerns';

/** What narrows one list of the search box's results. "sort" holds one option at most. */
export type SelectedFilters = {
  readonly [Key in SearchFilterKey]?: readonly Pick<FilterItem, 'label' | 'value'>[];
};

export type SearchSortOption = { label: string; value: string[] };

export type ShopTabItem = {
  value: string;
  label: string;
  type: 'post' | 'product' | 'brand' | 'user' | 'liveShoppingShow' | 'department';
  sort?: SortValue;
  filters?: DiscoverFilters;
  componentType?: string;
  /** Only of departments. */
  meta?: {
    departmentId?: string;
    order?: number;
    image?: string;
    blurHash?: string;
    displayLabel?: string;
  };
};

export type CollectionRecord = Keyed & {
  label?: string;
  name?: string;
  image?: string;
  blurHash?: string;
  shareLink?: string;
  views?: number;
  productsNumber?: number;
  /** What the collection's products have in common. */
  filters?: DiscoverFilters;
  sort?: SortValue;
  searchInsights?: SearchInsights;
};

type Slider<Type extends string, Item> = NumberedPage<Item> & {
  type: Type;
  /** How the row is drawn, where that is not the type's own way. */
  componentType?: string;
  label?: string;
  name?: string;
  totalLabel?: string;
  /** The search behind the row. */
  sort?: SortValue;
  order?: string;
  filters?: DiscoverFilters;
};

export type BrandSlider = Slider<'brand', BrandRecord>;

/** A row of the shop: the first page of a search. */
export type ShopSlider =
  | Slider<'post' | 'review' | 'liveShoppingShow', PostRecord>
  | Slider<'product', ProductRecord>
  | BrandSlider
  | Slider<'collection', CollectionRecord>
  | Slider<'user', UserRecord>
  | Slider<'liveFittingRoomGroup', LiveGroupRecord>;

export type ColorRecord = { name: string; hexColor?: string };

const texts = list(text);

const filters = record<DiscoverFilters>({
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

const sort: Shape<SortValue> = sent =>
  Array.isArray(sent) && sent.some(isRecord)
    ? list(table(oneOf('asc', 'desc')))(sent)
    : either(text, texts)(sent);

const options = list(
  record<FilterItem>({
    value: needed(text),
    label: or(text, ''),
    count: nullable(number),
    parent: text,
    posts: text,
    logoUrl: text,
  }),
);

export const filterOptions: Shape<FilterOptions> = table(options);

export const sortOption = record<SearchSortOption>({ label: or(text, ''), value: needed(texts) });

export const shopTab = record<ShopTabItem>({
  value: needed(text),
  type: needed(text),
  label: or(text, ''),
  sort,
  filters,
  componentType: text,
  meta: record({
    departmentId: text,
    image: text,
    blurHash: text,
    displayLabel: text,
    order: number,
  }),
});

export const collection = keyed<CollectionRecord>({
  label: text,
  name: text,
  image: text,
  blurHash: text,
  shareLink: text,
  views: number,
  productsNumber: number,
  filters,
  sort,
  searchInsights,
});

export const color = record<ColorRecord>({ name: needed(text), hexColor: text });

const sliderFields = {
  type: needed(text),
  componentType: text,
  label: text,
  name: text,
  totalLabel: text,
  order: text,
  sort,
  filters,
  meta: numberedPageMeta,
};

export const brandSlider = record<BrandSlider>({ ...sliderFields, data: listOrEmpty(brand) });

const slider = (item: Shape<unknown>) =>
  fitFields<ShopSlider>({ ...sliderFields, data: listOrEmpty(item) });

const SLIDERS = new Map<unknown, Shape<ShopSlider>>(
  Object.entries({
    post: slider(post),
    review: slider(post),
    liveShoppingShow: slider(post),
    product: slider(product),
    brand: brandSlider,
    collection: slider(collection),
    user: slider(user),
    liveFittingRoomGroup: slider(liveGroup),
  } satisfies Record<ShopSlider['type'], unknown>),
);

const unknownSlider = slider(anything);

/** A row of the shop, whose type says what it lists. */
export const shopSlider: Shape<ShopSlider> = sent =>
  (SLIDERS.get(isRecord(sent) && sent.type) ?? unknownSlider)(sent);
