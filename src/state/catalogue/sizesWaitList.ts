import { getSizesWaitList, setSizesWaitList } from '@/api/endpoints/products';
import type { ProductSizeRecord } from '@/api/records/product';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const NO_SIZES: readonly ProductSizeRecord[] = [];

const slice = createFetchSlice('sizesWaitList', {
  createEpics: types => createFetchEpics({ types, endpoint: getSizesWaitList }),
  getGroupKey: ({ sizelessSku }) => sizelessSku,
});

/** The sold-out sizes of each family that the customer waits for. */
export const sizesWaitList = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectSizes: (
      state: AppState,
      sku: string | null | undefined,
    ): readonly ProductSizeRecord[] => {
      const sizes = slice.selectors.selectItem(state, sku)?.sizes;
      return sizes ?? NO_SIZES;
    },
  },
};

/** Tells the server which sizes of a family the customer waits for. */
export const sizesWaitListRequest = createFetchSlice('sizesWaitListRequest', {
  createEpics: types => createFetchEpics({ types, endpoint: setSizesWaitList }),
  getGroupKey: ({ sizelessSku }) => sizelessSku,
});
