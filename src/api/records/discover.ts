import type { BrandRecord } from './brand';
import type { Keyed, NumberedPage, SearchInsights } from './common';
import type { LiveGroupRecord } from './live';
import type { PostRecord } from './post';
import type { ProductRecord } from './product';
import type { UserRecord } from './user';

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
