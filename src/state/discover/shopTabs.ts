/*
 * Fetches the shop's tabs, keeps one answer for each gender, and derives from it what the shop
 * shows. The selectors first take the gender from the filters, then look up that gender's answer,
 * then find a tab in it by its value. The chosen tab and an overwritable type come from the `shop`
 * slice, so some results change without a new answer.
 */
import { createSelector } from 'reselect';
import { fetchShopTabs } from '@/api/endpoints/discover';
import type { DiscoverFilters, ShopTabItem } from '@/api/records/discover';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { filters } from '../search/filters';
import { _departmentType, _postsType, _productsType, OVERWRITABLE_TYPE } from './constants';
import { shop } from './shop';

const slice = createFetchSlice('shopTabs', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchShopTabs }),
  // Only the first gender of a request makes the key. `selectGender` must give the same value, or
  // the answer isn't found.
  getGroupKey: ({ gender }) => gender[0],
});

type TabValue = string | null | undefined;

const NO_FILTERS: DiscoverFilters = {};
/**
 * Shared, so that the memoized selectors below see the same input while there is no answer.
 */
const NO_TABS: readonly ShopTabItem[] = [];

const selectGender = (state: AppState) => filters.selectors.selectShopGenderValue(state);
const selectAnswer = (state: AppState) => slice.selectors.selectItem(state, selectGender(state));

const selectItems = (state: AppState) => selectAnswer(state)?.data ?? NO_TABS;

const selectItem = (state: AppState, value: TabValue) =>
  selectItems(state).find(tab => tab.value === value);

/**
 * The reader also gets undefined, for a value that no tab has, and must cope with it.
 */
const from =
  <Result>(read: (tab: ShopTabItem | undefined) => Result) =>
  (state: AppState, value: TabValue) =>
    read(selectItem(state, value));

const getIsLive = (tab: ShopTabItem | undefined) => tab?.componentType === 'departmentLive';
/**
 * Tabs without an order go last. Two of them differ by 0 and so keep their places, where Infinity
 * would give NaN.
 */
const getOrder = ({ meta }: ShopTabItem) => meta?.order ?? Number.MAX_SAFE_INTEGER;

/**
 * `filter` makes a new list, so sorting leaves the stored tabs alone.
 */
const selectDepartmentsList = createSelector(selectItems, tabs =>
  tabs
    .filter(({ type }) => type === _departmentType)
    .sort((one, other) => getOrder(one) - getOrder(other)),
);

/**
 * Only the first department can be highlighted. A live one further down stays among the regular
 * ones.
 */
const selectHiglightedDepartment = (state: AppState) => {
  const [first] = selectDepartmentsList(state);
  return first && getIsLive(first) ? first : null;
};

/** The tabs of the shop, for each gender. The selectors read those of the shop's gender. */
export const shopTabs = {
  ...slice,
  selectors: {
    selectItems,
    selectHasItems: (state: AppState) => selectItems(state).length > 0,
    // An answer with an empty list ends this too, though `selectHasItems` stays false.
    selectUnfetched: (state: AppState) => !selectAnswer(state),
    selectHasFailedToLoad: (state: AppState) =>
      slice.selectors.selectItemHasFailedToLoad(state, selectGender(state)),
    selectLoading: (state: AppState) =>
      slice.selectors.selectNegativeItemLoading(state, selectGender(state)),
    selectItem,
    selectType: from(tab => tab?.type),
    selectSort: from(tab => tab?.sort),
    selectDeparmentId: from(tab => tab?.meta?.departmentId),
    selectFilters: from(tab => tab?.filters ?? NO_FILTERS),
    selectIsDepartmentLive: from(getIsLive),
    // The type kept in `shop` counts only for a tab of the overwritable type.
    selectChosenType: (state: AppState, value: TabValue) => {
      const type = selectItem(state, value)?.type;
      return type === OVERWRITABLE_TYPE ? shop.selectors.selectType(state) : type;
    },
    selectTabCategories: createSelector(selectItems, tabs => tabs.map(({ value }) => value)),
    /** The customer may choose departments: the tab lists looks or products, of more than one. */
    selectIsCategorySearchableTabChosen: (state: AppState) => {
      const tab = selectItem(state, shop.selectors.selectTab(state));
      // One category, as in ['dresses'], fixes the department and gives false; two, or no category
      // filter, give true.
      return (
        (tab?.type === _postsType || tab?.type === _productsType) &&
        tab.filters?.category?.length !== 1
      );
    },
    selectDepartmentsList,
    selectHiglightedDepartment,
    selectRegularDepartments: createSelector(
      selectDepartmentsList,
      selectHiglightedDepartment,
      (departments, highlighted) => departments.filter(tab => tab !== highlighted),
    ),
  },
};
