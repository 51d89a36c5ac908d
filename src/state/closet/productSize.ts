import { productSizeSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every size of a product that the app has received, by id. */
export const productSize = createTableSlice('productSize', { schema: productSizeSchema });
