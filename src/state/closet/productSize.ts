import type { ProductSize } from '../entities/records';
import { productSizeSchema } from '../entities/schemas';
import { actionType, createTableSlice, type ResultAction } from '../kit';
import { createProductSelectors } from './productSelectors';
import {
  type Line,
  onCleanedUp,
  onCleared,
  onFailure,
  onNotCleared,
  onStart,
  onSuccess,
} from './reactions';

type State = { data?: Readonly<Record<string, ProductSize>> | null };
type Change = (size: ProductSize) => ProductSize;

const write = ({ data }: State, id: string, change: Change): State => ({
  data: { ...data, [id]: { ...data?.[id], ...change(data?.[id] ?? {}) } },
});

const toLine =
  (change: Change) =>
  (state: State, { productId }: Line) =>
    write(state, productId, change);
const toEach = (change: Change) => (state: State, ids: readonly string[]) =>
  ids.reduce((next, id) => write(next, id, change), state);

/** Keeps the old quantity too, for a refusal. */
const setQuantity =
  (quantity: number | undefined): Change =>
  size => ({ prevQuantity: size.quantity ?? 0, quantity });
const restore: Change = ({ prevQuantity = 0 }) => ({ quantity: prevQuantity });

/** What the cart has lost was ordered or removed on another device. */
const followCart = (state: State, { payload }: ResultAction<{ data: readonly string[] }>) =>
  toEach(() => ({ quantity: 0 }))(
    state,
    Object.entries(state.data ?? {}).flatMap(([id, { quantity, wish }]) =>
      quantity && !wish && !payload.data.data.includes(id) ? id : [],
    ),
  );

const removal = (slice: string, listed?: ProductSize) => ({
  ...onStart(
    slice,
    toLine(size => ({ prevQuantity: size.quantity, quantity: 0, wish: false })),
  ),
  ...onSuccess(
    slice,
    toLine(() => ({ prevQuantity: undefined })),
  ),
  ...onFailure(
    slice,
    toLine(size => ({ ...restore(size), prevQuantity: undefined, ...listed })),
  ),
});

const move = (slice: string, wish: boolean) => ({
  ...onStart(
    slice,
    toLine(() => ({ wish })),
  ),
  ...onFailure(
    slice,
    toLine(() => ({ wish: !wish })),
  ),
});

// A cart request shows its outcome when it starts, and a refusal takes it back. A refused quantity
// is not taken back here: the cart is fetched again.
const table = createTableSlice('productSize', {
  schema: productSizeSchema,
  extendReducer: () => ({
    ...onStart(
      'addToCart',
      toLine(() => ({ quantity: 1 })),
    ),
    ...onFailure(
      'addToCart',
      toLine(() => ({ quantity: 0 })),
    ),
    ...onStart<State>('updateProduct', (state, { productId, newProductId, quantity }) =>
      newProductId
        ? write(write(state, newProductId, setQuantity(quantity)), productId, setQuantity(0))
        : write(state, productId, () => ({ quantity })),
    ),
    ...onFailure<State>('updateProduct', (state, { productId, newProductId, quantity }) =>
      newProductId
        ? toEach(restore)(state, [newProductId, productId])
        : write(state, productId, size => ({ quantity: quantity ?? size.quantity })),
    ),
    ...move('moveToWish', true),
    ...move('moveToCart', false),
    ...removal('removeFromCart'),
    ...removal('removeFromWish', { wish: true }),
    [actionType('closetCart', 'setData')]: followCart,
    ...onCleared(toEach(setQuantity(0))),
    ...onNotCleared(toEach(restore)),
    ...onCleanedUp(toEach(() => ({ quantity: 0, wish: true }))),
  }),
});

/** Every size of a product that the app has received, by id. */
export const productSize = { ...table, selectors: createProductSelectors(table.selectors) };
