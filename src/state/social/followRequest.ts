import { followRequestSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every request to follow the customer that the app has received, by id. */
export const followRequest = createTableSlice('followRequest', { schema: followRequestSchema });
