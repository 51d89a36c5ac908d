import type { FilterItem } from '@/api/records/discover';
import type { Gender } from '@/api/records/social';
import { shop, type TabChoice } from '../discover/shop';
import { type Action, createLocalSlice } from '../kit';
import { type ItemFilterKey, PRODUCTS } from './filterKeys';
import { type Choices, createFilterSelectors, type ListId } from './filterSelectors';

type State = Readonly<Record<string, Choices | undefined>>;

type FilterChange =
  | { path: readonly [ListId]; value: Choices; merge?: boolean }
  | { path: readonly [ListId, ItemFilterKey]; value?: readonly FilterItem[]; merge?: never }
  | { path: readonly [ListId, 'gender']; value: readonly Gender[]; merge?: never };

type Toggle = {
  collectionId?: ListId;
  filterType: ItemFilterKey;
  item: FilterItem;
  singleSelect?: boolean;
};

const initialState: State = {};

const write = (state: State, listId: ListId, changes?: object): State => ({
  [listId || PRODUCTS]: { ...state[listId || PRODUCTS], ...changes },
});

const toggle = (choices: Choices | undefined, { filterType, item, singleSelect }: Toggle) => {
  const chosen = choices?.[filterType] ?? [];
  const others = chosen.filter(({ value }) => value !== item.value);
  const wasChosen = others.length < chosen.length;
  if (singleSelect) {
    return { [filterType]: wasChosen ? [] : [item] };
  }
  return {
    [filterType]: wasChosen ? others : [...chosen, item],
    ...(wasChosen && filterType === 'subCategory' && { subCategory2: [] }),
  };
};

const slice = createLocalSlice('filters', {
  initialState,
  actions: {
    /** Replaces one filter of a list, or all of them; with `merge`, only those that `value` names. */
    setFilter: (state, { path: [listId, key], value, merge }: FilterChange) =>
      write(key || merge ? state : initialState, listId, key ? { [key]: value } : value),
    toggleFilterItem: (state, change: Toggle) =>
      write(state, change.collectionId, toggle(state[change.collectionId || PRODUCTS], change)),
    resetShop: () => ({ [PRODUCTS]: {} }),
  },
  reactions: {
    [shop.types.SET_TAB]: (state, { payload }: Action<TabChoice>) =>
      payload?.resetCategories
        ? write(state, PRODUCTS, { category: [], subCategory: [], subCategory2: [] })
        : undefined,
  },
});

/** What the customer chose to narrow each list by: the Shop's, a see-all list's, a brand's. */
export const filters = {
  ...slice,
  selectors: createFilterSelectors(
    (state, listId) => slice.selectors.selectState(state)[listId || PRODUCTS],
  ),
};
