import { orderAmbassadorCheck as check } from '@/api/endpoints/closet';
import { getApiErrorCode } from '@/api/responses';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { AMBASSADOR_ERROR } from '../orders/errorCodes';

const slice = createFetchSlice('orderAmbassadorCheck', {
  createEpics: types => createFetchEpics({ types, endpoint: check }),
});

/** Asks, before the checkout opens, whether the cart may become an ambassador's order. */
export const orderAmbassadorCheck = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectAmbassadorError: (state: AppState) =>
      getApiErrorCode({ data: slice.selectors.selectError(state) }) === AMBASSADOR_ERROR,
  },
};
