import { commentSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every comment that the app has received, by id. */
export const comments = createTableSlice('comments', { schema: commentSchema });
