import { createSelector, weakMapMemoize } from 'reselect';
import type { DiscoverQuery, FilterItem } from '@/api/records/discover';
import type { Gender } from '@/api/records/social';
import { isEquals } from '@/utils/equality';
import { auth } from '../account/auth';
import { BOTTOM_SIZE, JEAN_SIZE, TOP_SIZE } from '../account/profileFields';
import { DEFAULT_GENDER } from '../discover/constants';
import { isEmptyValue } from '../discover/query';
import type { AppState } from '../kit';
import {
  FEED_PREFERENCE_TO_DISCOVER_GENDER,
  type FilterKey,
  type ItemFilterKey,
  mapValuesToFilters,
  PRODUCTS,
  type RegularField,
  SIZE_FIELDS,
} from './filterKeys';

/** "products" for the Shop tab, a see-all list's group key, or a brand's id. */
export type ListId = string | null | undefined;

export type Choices = { readonly [Key in ItemFilterKey]?: readonly FilterItem[] } & {
  readonly gender?: readonly Gender[];
};

export type FilterChip =
  { type: 'size' | 'sort'; label: string } | { type: RegularField; property: FilterItem };

const NO_CHOICES: Choices = {};
/** Always the same empty list: the filter sheets fetch again when they get another object. */
const NONE: never[] = [];

const getValues = weakMapMemoize((items: readonly FilterItem[] | undefined) =>
  items ? items.map(({ value }) => value) : NONE,
);

const copyGenders = weakMapMemoize((genders: readonly Gender[] | undefined) =>
  genders ? [...genders] : NONE,
);

const ONLY: Readonly<Record<Gender, Gender[]>> = { female: ['female'], male: ['male'] };

const getPreferences = weakMapMemoize((gender: Gender[]) => ({ gender }));

const getFilters = weakMapMemoize(
  (choices: Choices, gender: Gender[], sortField: 'value' | 'posts') =>
    ({
      gender,
      color: getValues(choices.color),
      brand: getValues(choices.brand),
      category: getValues(choices.category),
      subCategory: getValues(choices.subCategory),
      subCategory2: getValues(choices.subCategory2),
      topSize: getValues(choices.topSize),
      bottomSize: getValues(choices.bottomSize),
      jeansSize: getValues(choices.jeansSize),
      skincareConcerns: getValues(choices.skincareConcerns),
      sort: choices.sort?.[0]?.[sortField] ?? NONE,
    }) satisfies Record<FilterKey, unknown>,
);

const getFilledFilters = weakMapMemoize(
  (choices: Choices): DiscoverQuery =>
    Object.fromEntries(
      Object.entries(getFilters(choices, NONE, 'value')).filter(([, one]) => !isEmptyValue(one)),
    ),
);

const getSizesText = (choices: Choices) =>
  [...new Set(SIZE_FIELDS.flatMap(key => choices[key] ?? []).map(({ label }) => label))].join(', ');

const getChips = weakMapMemoize((choices: Choices, keys: readonly RegularField[]): FilterChip[] => {
  const sizes = getSizesText(choices);
  const sort = choices.sort?.[0]?.label;
  return [
    ...(sizes ? [{ type: 'size', label: sizes } as const] : []),
    ...keys.flatMap(type => (choices[type] ?? []).map(property => ({ type, property }))),
    ...(sort ? [{ type: 'sort', label: sort } as const] : []),
  ];
});

const getSingleCategory = ({ category }: Choices) =>
  category?.length === 1 ? (category[0]?.value ?? null) : null;

const toList = (sizes: string | string[] | undefined) => (sizes ? [sizes].flat() : undefined);

const selectUserSizesAsFilterValues = createSelector(
  auth.selectors.selectMappedClothingSizes,
  sizes => ({
    topSize: toList(sizes[TOP_SIZE]),
    bottomSize: toList(sizes[BOTTOM_SIZE]),
    jeansSize: toList(sizes[JEAN_SIZE]),
  }),
);

const selectUserSizesAsFilters = createSelector(selectUserSizesAsFilterValues, sizes => ({
  topSize: mapValuesToFilters(sizes.topSize),
  bottomSize: mapValuesToFilters(sizes.bottomSize),
  jeansSize: mapValuesToFilters(sizes.jeansSize),
}));

const selectFeedGender = (state: AppState) => {
  const preference = auth.selectors.selectFeedPreference(state);
  return (preference && FEED_PREFERENCE_TO_DISCOVER_GENDER[preference]) || DEFAULT_GENDER;
};

/** How the app reads a list's choices. Without a list they are the Shop tab's. */
export const createFilterSelectors = (
  selectStored: (state: AppState, listId: ListId) => Choices | undefined,
) => {
  const selectChoices = (state: AppState, listId?: ListId) =>
    selectStored(state, listId) ?? NO_CHOICES;
  const from =
    <Result>(read: (choices: Choices) => Result) =>
    (state: AppState, listId?: ListId) =>
      read(selectChoices(state, listId));

  const selectFilter = <Key extends FilterKey>(
    state: AppState,
    listId: ListId,
    key: Key,
  ): NonNullable<Choices[Key]> | never[] => selectChoices(state, listId)[key] ?? NONE;
  const selectChosenGenders = from(({ gender }) => copyGenders(gender));
  const selectShopGender = (state: AppState, listId?: ListId) => {
    const chosen = selectChosenGenders(state, listId);
    return chosen.length > 0 ? chosen : ONLY[selectFeedGender(state)];
  };
  /** Only the Shop tab falls back on the feed's gender: a brand's page shows both. */
  const selectFiltersGender = (state: AppState, listId?: ListId) =>
    (listId || PRODUCTS) === PRODUCTS
      ? selectShopGender(state, listId)
      : selectChosenGenders(state, listId);

  return {
    selectFilter,
    selectIsItemSelected: (
      state: AppState,
      listId: ListId,
      key: ItemFilterKey,
      item: Partial<FilterItem>,
    ) => selectFilter(state, listId, key).some(({ value }) => value === item.value),
    selectSort: from(({ sort }): readonly FilterItem[] => sort ?? NONE),
    selectColors: from(({ color }) => getValues(color)),
    selectBrands: from(({ brand }) => getValues(brand)),
    selectCategories: from(({ category }) => getValues(category)),
    selectSubCategories: from(({ subCategory }) => getValues(subCategory)),
    selectShopGender,
    selectShopGenderValue: (state: AppState, listId?: ListId) =>
      selectShopGender(state, listId)[0] ?? DEFAULT_GENDER,
    selectFiltersGender,
    selectShopPreferences: (state: AppState, listId?: ListId) =>
      getPreferences(selectShopGender(state, listId)),
    selectFilters: (state: AppState, listId?: ListId) =>
      getFilters(selectChoices(state, listId), selectFiltersGender(state, listId), 'value'),
    selectPostsFilters: (state: AppState, listId?: ListId) =>
      getFilters(selectChoices(state, listId), selectFiltersGender(state, listId), 'posts'),
    selectFilledFilters: from(getFilledFilters),
    selectIsSearchMode: from(choices => !isEmptyValue(getFilledFilters(choices))),
    selectUserSizesAsFilters,
    selectUserSizesAsFilterValues,
    selectAreUserSizesSelected: (state: AppState, listId?: ListId) =>
      SIZE_FIELDS.every(key =>
        isEquals(selectChoices(state, listId)[key], selectUserSizesAsFilters(state)[key]),
      ),
    selectFiltersForSlider: (state: AppState, listId: ListId, keys: readonly RegularField[]) =>
      getChips(selectChoices(state, listId), keys),
    selectShouldShowCategoryList: from(
      ({ category, subCategory }) => !!(category?.length || subCategory?.length),
    ),
    selectFilterJoinedText: (state: AppState, listId: ListId, key: ItemFilterKey) =>
      selectFilter(state, listId, key)
        .map(({ label }) => label)
        .join(', '),
    selectSizesJoinedText: from(getSizesText),
    selectChosenSingleCategoryValue: from(getSingleCategory),
    selectHasOnlySingleCategorySelectedAndNoOthersFilters: from(
      ({ category, sort, subCategory, subCategory2 }) =>
        category?.length === 1 && !sort?.length && !subCategory?.length && !subCategory2?.length,
    ),
  };
};
