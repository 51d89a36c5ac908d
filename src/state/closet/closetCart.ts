import { fetchCart } from '@/api/endpoints/closet';
import { closetItemSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';
import {
  getIds,
  type ListState,
  putAllFirst,
  putFirst,
  putLast,
  remove,
  removeAll,
} from './listEdits';
import {
  type LineUpdate,
  onCleanedUp,
  onCleared,
  onFaded,
  onFailure,
  onNotCleared,
  onStart,
} from './reactions';

type State = ListState & {
  /** By a size that gave way to another: that one had a line already. A refused swap leaves it. */
  joinedLine?: Readonly<Record<string, boolean>>;
};

const swap = (state: State, { productId, newProductId }: LineUpdate): State | undefined =>
  newProductId
    ? {
        ...putFirst(remove(state, { productId }), { productId: newProductId }),
        joinedLine: { ...state.joinedLine, [productId]: getIds(state).includes(newProductId) },
      }
    : undefined;

const swapBack = (state: State, { productId, newProductId }: LineUpdate) =>
  newProductId
    ? putFirst(removeAll(state, state.joinedLine?.[productId] ? [] : [newProductId]), { productId })
    : undefined;

const EMPTY: ListState = { data: { data: [] } };

const slice = createFetchSlice('closetCart', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchCart,
      schema: { data: [closetItemSchema] },
      switchMap: true,
      reads: 'closet',
    }),
  joinEarly: (early, held) => ({
    ...early,
    data: [...new Set([...(held?.data ?? []), ...early.data])],
  }),
  initialState: EMPTY,
  extendReducer: () => ({
    ...onStart('addToCart', putFirst),
    ...onFailure('addToCart', remove),
    ...onStart('moveToCart', putFirst),
    ...onFailure('moveToCart', remove),
    ...onFaded('removeFromCart', remove),
    ...onFailure('removeFromCart', putLast),
    ...onFaded('moveToWish', remove),
    ...onFailure('moveToWish', putLast),
    ...onStart('updateProduct', swap),
    ...onFailure('updateProduct', swapBack),
    ...onCleared(removeAll),
    ...onNotCleared(putAllFirst),
    ...onCleanedUp(removeAll),
  }),
});

const list = createListSelectors(slice.selectors.selectData);

/** There is nothing to show, which doesn't mean that the cart is empty. */
const selectHasFailedToLoad = (state: AppState) =>
  !slice.selectors.selectLoading(state) &&
  !!slice.selectors.selectError(state) &&
  !list.selectHasItems(state);

/** The sizes in the signed-in customer's cart. It follows each request without waiting for the answer. */
export const closetCart = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...list,
    selectHasFailedToLoad,
    /**
     * Nothing is known yet of what the account's cart holds. An early answer without items doesn't
     * tell: those of a guest's cart may be on their way into it.
     */
    selectIsFirstLoad: (state: AppState) =>
      selectHasFailedToLoad(state) ||
      (slice.selectors.selectPositiveLoading(state) &&
        !(slice.selectors.selectIsEarly(state) && list.selectHasItems(state))),
    selectIsInCart: (state: AppState, id: string) => list.selectItems(state).includes(id),
  },
};
