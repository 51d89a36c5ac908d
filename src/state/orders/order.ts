import { orderSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every order that the app has received, by id. */
export const order = createTableSlice('order', { schema: orderSchema });
