import { fetchCart } from '@/api/endpoints/closet';
import { closetItemSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice, type ResultAction } from '../kit';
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
import { type LineUpdate, onCleanedUp, onCleared, onFaded, onFailure, onStart } from './reactions';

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

const schema = { data: [closetItemSchema] } as const;

/**
 * The cart without the first items of this run of the app, for as long as these are on their way. The
 * cart itself waits for them, on a bad network for minutes.
 */
export const earlyCart = createFetchSlice('earlyCart', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchCart, schema }),
});

const slice = createFetchSlice('closetCart', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchCart,
      schema,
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
    [earlyCart.types.SET_DATA]: (state, { payload }: ResultAction<{ data: string[] }>) =>
      state.loading ? putAllFirst(payload, getIds(state)) : undefined,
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
