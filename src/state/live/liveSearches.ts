import { fetchLiveGroups, fetchLiveSearch } from '@/api/endpoints/live';
import { createSearchSlice } from '../discover/createSearchSlice';
import { liveGroupSchema, liveSchema } from '../entities/schemas';

/** The shows found, for each query. */
export const liveSearch = createSearchSlice('discover/liveSearch', {
  type: 'liveShoppingShow',
  schema: liveSchema,
  endpoint: fetchLiveSearch,
});

/** All live groups. The query is not sent: it only says under which key they are kept. */
export const liveGroupSearch = createSearchSlice('discover/liveGroupSearch', {
  type: 'liveFittingRoomGroup',
  schema: liveGroupSchema,
  endpoint: fetchLiveGroups,
});
