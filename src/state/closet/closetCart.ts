import { fetchCart } from '@/api/endpoints/cart';
import { closetItemSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';
import { getIds, type ListState, putFirst, putLast, remove, removeAll } from './listEdits';
import { type LineUpdate, onCleanedUp, onCleared, onFaded, onFailure, onStart } from './reactions';

type State = ListState & {
  /** By the size that was last swapped away: whether the new size had a line of its own. */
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
    ...onCleanedUp(removeAll),
  }),
});

const list = createListSelectors(slice.selectors.selectData, slice.selectors.selectError);

/** The sizes in the signed-in customer's cart. It follows each request without waiting for the answer. */
export const closetCart = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...list,
    selectIsInCart: (state: AppState, id: string) => list.selectItems(state).includes(id),
  },
};
