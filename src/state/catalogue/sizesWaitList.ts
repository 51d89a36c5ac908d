import { getSizesWaitList, setSizesWaitList } from '@/api/endpoints/catalogue';
import type { ProductSizeRecord } from '@/api/records/catalogue';
import {
  type AppState,
  actionType,
  createFetchEpics,
  createFetchSlice,
  type ResultAction,
  type Subject,
} from '../kit';

const getSubject = ({ sizelessSku }: { sizelessSku: string }): Subject => `waitList/${sizelessSku}`;

const NO_SIZES: readonly ProductSizeRecord[] = [];

const slice = createFetchSlice('sizesWaitList', {
  createEpics: types => createFetchEpics({ types, endpoint: getSizesWaitList, reads: getSubject }),
  getGroupKey: ({ sizelessSku }) => sizelessSku,
  extendReducer: () => ({
    [actionType('sizesWaitListRequest', 'setData')]: (
      { data },
      { request }: ResultAction<unknown, Parameters<typeof setSizesWaitList>[0]>,
    ) => {
      const { sizelessSku, sizes } = request.payload;
      return {
        data: { ...data, [sizelessSku]: { sizes: sizes.map(({ itemId: id }) => ({ id })) } },
      };
    },
  }),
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
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: setSizesWaitList,
      changes: getSubject,
      replaces: ['sizesWaitListRequest'],
    }),
  getGroupKey: ({ sizelessSku }) => sizelessSku,
});
