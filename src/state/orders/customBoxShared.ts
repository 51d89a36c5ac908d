import { fetchCustomBoxByShareName } from '@/api/endpoints/orders';
import { customBoxSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Looks a creator's box up by the name in its share link. */
export const customBoxShared = createFetchSlice('customBoxShared', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchCustomBoxByShareName,
      schema: { data: customBoxSchema },
    }),
  getGroupKey: shareName => shareName,
});
