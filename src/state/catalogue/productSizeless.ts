import { productSizelessSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every product that the app has received, by its `sizelessSku`. */
export const productSizeless = createTableSlice('productSizeless', {
  schema: productSizelessSchema,
});
