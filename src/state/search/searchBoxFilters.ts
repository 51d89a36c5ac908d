import type { DiscoverQuery, SearchFilterKey, SelectedFilters } from '@/api/records/discover';

export type SelectedFilter = { type: SearchFilterKey; label: string; value: string };

/** The filters that a change of each filter empties, as their options depend on it. */
const DEPENDENT_KEYS: Readonly<Record<SearchFilterKey, readonly SearchFilterKey[]>> = {
  sort: [],
  category: ['subCategory', 'subCategory2', 'brand', 'skincareConcerns'],
  subCategory: ['subCategory2', 'brand', 'skincareConcerns'],
  subCategory2: ['brand', 'skincareConcerns'],
  brand: [],
  skincareConcerns: [],
};

const isFilterKey = (key: string): key is SearchFilterKey => key in DEPENDENT_KEYS;

export const getIsChosen = (filters: SelectedFilters | undefined, option: SelectedFilter) =>
  !!filters?.[option.type]?.some(({ value }) => value === option.value);

export const removeFilter = (
  filters: SelectedFilters | undefined,
  { type, value }: SelectedFilter,
): SelectedFilters => ({ ...filters, [type]: filters?.[type]?.filter(one => one.value !== value) });

/** The choice after a tap on an option. A sort is replaced, never taken back. */
export const choose = (
  filters: SelectedFilters | undefined,
  option: SelectedFilter,
): SelectedFilters => {
  const { type, ...entry } = option;
  const kept = { ...filters };
  for (const key of DEPENDENT_KEYS[type]) {
    delete kept[key];
  }
  if (type === 'sort') {
    return { ...kept, sort: [entry] };
  }
  return getIsChosen(kept, option)
    ? removeFilter(kept, option)
    : { ...kept, [type]: [...(kept[type] ?? []), entry] };
};

/** Every chosen option, filter by filter in the order in which they were first used. */
export const listFilters = (filters: SelectedFilters = {}): SelectedFilter[] =>
  Object.keys(filters)
    .filter(isFilterKey)
    .flatMap(type => (filters[type] ?? []).map(entry => ({ ...entry, type })));

export const filtersToRequestPayload = (filters: SelectedFilters | undefined): DiscoverQuery => {
  const payload: { [Key in SearchFilterKey]?: string[] } = {};
  for (const { type, value } of listFilters(filters)) {
    payload[type] = [...(payload[type] ?? []), value];
  }
  return payload;
};
