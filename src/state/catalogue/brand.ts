import { brandSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every brand that the app has received, by id. */
export const brand = createTableSlice('brand', { schema: brandSchema });
