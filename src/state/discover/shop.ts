import type { ShopTabItem } from '@/api/records/discover';
import { createLocalSlice } from '../kit';
import { OVERWRITABLE_TYPE } from './constants';

/** `resetCategories` is for the filters, which then drop the Shop's departments and categories. */
export type TabChoice = { value: string | null; resetCategories?: boolean };

type State = { searchValue: string; type: ShopTabItem['type']; tab: string | null };

const initialState: State = { searchValue: '', type: OVERWRITABLE_TYPE, tab: null };

/** Where the customer is in the shop: the tab, null for "Home", and the text in the search box. */
export const shop = createLocalSlice('shop', {
  initialState,
  actions: {
    setSearchValue: (_, searchValue: string) => ({ searchValue }),
    setType: (_, type: State['type']) => ({ type }),
    setTab: (_, { value }: TabChoice) => ({ tab: value }),
  },
  selectors: {
    selectSearchValue: ({ searchValue }) => searchValue,
    selectHasSearchValue: ({ searchValue }) => searchValue !== '',
    selectType: ({ type }) => type,
    selectTab: ({ tab }) => tab,
  },
});
