import { redeemGiftCard as redeem } from '@/api/endpoints/credits';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('redeemGiftCard', {
  createEpics: types => createFetchEpics({ types, endpoint: redeem }),
});

/** Turns a gift card's code into credits. */
export const redeemGiftCard = {
  ...slice,
  selectors: {
    ...slice.selectors,
    /** Dollars that the last card brought. */
    selectCredits: (state: AppState) => slice.selectors.selectData(state)?.credits,
  },
};
