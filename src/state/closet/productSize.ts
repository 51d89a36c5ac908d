import type { ProductSize } from '../entities/records';
import { productSizeSchema } from '../entities/schemas';
import { actionType, createTableSlice, type ErrorAction, type FetchAction } from '../kit';
import { createProductSelectors } from './productSelectors';

type State = { data?: Readonly<Record<string, ProductSize>> | null };
type Line = { productId: string };

const write = ({ data }: State, id: string, changes: ProductSize) => ({
  data: { ...data, [id]: { ...data?.[id], ...changes } },
});

/** A cart request shows its outcome when it starts; a refusal takes it back. */
const onFetch =
  <Request extends Line>(getChanges: (line: Request) => ProductSize) =>
  (state: State, { payload }: FetchAction<Request>) =>
    payload && write(state, payload.data.productId, getChanges(payload.data));
const onError =
  (changes: ProductSize) =>
  (state: State, { payload }: ErrorAction<Line>) =>
    typeof payload.groupKey === 'string' ? write(state, payload.groupKey, changes) : undefined;

const table = createTableSlice('productSize', {
  schema: productSizeSchema,
  extendReducer: () => ({
    [actionType('addToCart', 'fetch')]: onFetch(() => ({ quantity: 1 })),
    [actionType('addToCart', 'setError')]: onError({ quantity: 0 }),
    [actionType('updateProduct', 'fetch')]: onFetch(
      ({ quantity }: Line & { quantity?: number }) => ({ quantity }),
    ),
    [actionType('moveToCart', 'fetch')]: onFetch(() => ({ wish: false })),
    [actionType('moveToCart', 'setError')]: onError({ wish: true }),
  }),
});

/** Every size of a product that the app has received, by id. */
export const productSize = { ...table, selectors: createProductSelectors(table.selectors) };
