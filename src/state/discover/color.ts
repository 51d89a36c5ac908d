import { colorSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every colour that products are filtered by, by name. */
export const color = createTableSlice('color', { schema: colorSchema });
