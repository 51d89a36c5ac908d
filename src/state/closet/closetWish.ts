import { fetchWish } from '@/api/endpoints/closet';
import { closetItemSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';
import { type ListState, putAllFirst, putLast, remove } from './listEdits';
import { onCleanedUp, onFaded, onFailure, onStart } from './reactions';

const getCarriesError = ({ data }: ListState) => !!data && 'error' in data && !!data.error;

const slice = createFetchSlice('closetWish', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchWish,
      schema: { data: [closetItemSchema] },
      switchMap: true,
      reads: 'closet',
      fetchMore: true,
    }),
  getHasMore: ({ nextPageParams }) => !!nextPageParams,
  joinEarly: (early, held) => ({
    ...early,
    data: [...new Set([...early.data, ...(held?.data ?? [])])],
  }),
  extendReducer: () => ({
    ...onStart('moveToWish', putLast),
    ...onFailure('moveToWish', remove),
    ...onFaded<ListState>('moveToCart', (state, line) =>
      getCarriesError(state) ? undefined : remove(state, line),
    ),
    ...onFailure('moveToCart', putLast),
    ...onFaded('removeFromWish', remove),
    ...onFailure('removeFromWish', putLast),
    ...onCleanedUp(putAllFirst),
  }),
});

const { selectData, selectLoadingMore } = slice.selectors;
const list = createListSelectors(selectData);

/** The sizes on the signed-in customer's wish list, in pages. */
export const closetWish = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...list,
    selectNextPageParams: (state: AppState) => selectData(state)?.nextPageParams,
    selectIsMoreLoading: (state: AppState) =>
      list.selectHasItems(state) && selectLoadingMore(state) === true,
  },
};
