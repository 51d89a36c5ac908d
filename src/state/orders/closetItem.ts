import { closetItemSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every line of a cart, a wish list or an order that the app has received. */
export const closetItem = createTableSlice('closetItem', { schema: closetItemSchema });
