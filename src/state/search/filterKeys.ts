import type { FilterItem } from '@/api/records/discover';
import type { FeedPreference } from '@/api/records/posts';
import type { Gender } from '@/api/records/social';
import { t } from '@/i18n/t';

/** The list of the Shop tab. It also stands in wherever no list is named. */
export const PRODUCTS = 'products';

/** The filters that show as one chip for each choice. */
export const REGULAR_FIELDS = [
  'brand',
  'color',
  'category',
  'subCategory',
  'subCategory2',
  'skincareConcerns',
] as const;
export type RegularField = (typeof REGULAR_FIELDS)[number];

/** The chips on a tab of one department, which has none for that department itself. */
export const REGULAR_FIELDS_WITHOUT_CATEGORIES: readonly RegularField[] = [
  'brand',
  'color',
  'subCategory',
  'subCategory2',
];

export const SIZE_FIELDS = ['topSize', 'bottomSize', 'jeansSize'] as const;
export type SizeField = (typeof SIZE_FIELDS)[number];

export const SIZE_FIELDS_LABELS: Readonly<Record<SizeField, string>> = {
  topSize: t('clothingSizes.topSize'),
  bottomSize: t('clothingSizes.bottomSize'),
  jeansSize: t('clothingSizes.jeanSize'),
};

export const EMPTY_SIZES: Readonly<Record<SizeField, readonly FilterItem[]>> = {
  topSize: [],
  bottomSize: [],
  jeansSize: [],
};

/** A filter whose choices are items. "gender" is the one that holds plain texts. */
export type ItemFilterKey = RegularField | SizeField | 'sort';
export type FilterKey = ItemFilterKey | 'gender';

export const FEED_PREFERENCE_TO_DISCOVER_GENDER: Readonly<Record<FeedPreference, Gender>> = {
  'for-women': 'female',
  'for-men': 'male',
};

export const mapValuesToFilters = (values?: readonly string[] | null): FilterItem[] =>
  (values ?? []).map(value => ({ value, label: value }));

export const keyExtractor = ({ value }: FilterItem) => value;

/** An option that the server didn't count may be chosen. */
export const getIsAvailable = (count: FilterItem['count']) => count !== 0;

export const NO_FILTER_ITEMS: readonly FilterItem[] = [];

/** The `params` of a request for options that asks for all departments and categories. */
export const CATEGORY_LISTS = { category: 1, subCategory: 1 };
