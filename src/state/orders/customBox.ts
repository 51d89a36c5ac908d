import { customBoxSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every creator's box that the app has received, by id. */
export const customBox = createTableSlice('customBox', { schema: customBoxSchema });
