import {
  addToCart as addLine,
  moveToCart as moveLine,
  removeFromCart as removeLine,
  setGuestVirtualCloset as sendGuestLines,
  updateProduct as updateLine,
} from '@/api/endpoints/cart';
import { closetItemSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice, makeApiDuck, signal } from '../kit';

type Line = { productId: string };
const getGroupKey = ({ productId }: Line) => productId;

/** Puts the first unit of a size into the cart. */
export const addToCart = createFetchSlice('addToCart', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: addLine, schema: { data: [closetItemSchema] } }),
  getGroupKey,
});

/** Changes how many units of a size are in the cart. */
export const updateProduct = createFetchSlice('updateProduct', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: updateLine, schema: { data: [closetItemSchema] } }),
  getGroupKey,
});

/** Takes a size out of the cart. Its row leaves the list once it has faded: `animationEnded`. */
export const removeFromCart = createFetchSlice('removeFromCart', {
  createEpics: types => createFetchEpics({ types, endpoint: removeLine }),
  getGroupKey,
  actions: { animationEnded: signal<Line>() },
});

/** Moves a size from the wish list to the cart. */
export const moveToCart = createFetchSlice('moveToCart', {
  createEpics: types => createFetchEpics({ types, endpoint: moveLine }),
  getGroupKey,
});

/** Moves a guest's cart into the account that was just signed in to. */
export const setGuestVirtualCloset = makeApiDuck('setGuestVirtualCloset', {
  endpoint: sendGuestLines,
});
