import { liveGroupSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';

/** Every group of live shows that the app has received, by id. */
export const liveGroup = createTableSlice('liveGroup', { schema: liveGroupSchema });
