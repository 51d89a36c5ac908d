import { isRecord } from '@/utils/equality';
import type {
  BrandSlider,
  CollectionRecord,
  ColorRecord,
  DiscoverFilters,
  FilterItem,
  FilterOptions,
  SearchSortOption,
  ShopSlider,
  ShopTabItem,
  SortValue,
} from '../records/discover';
import { brand } from './catalogue';
import { numberedPageMeta, searchInsights } from './common';
import { post, product, user } from './content';
import { liveGroup } from './live';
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
} from './shape';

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
