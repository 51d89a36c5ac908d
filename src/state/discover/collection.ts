import { collectionSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every collection that the app has received, by id. */
export const collection = createTableSlice('collection', { schema: collectionSchema });
