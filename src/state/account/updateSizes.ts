import { updateSizes as sendSizes } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';

export const updateSizes = createFetchSlice('updateSizes', {
  createEpics: types => createFetchEpics({ types, endpoint: sendSizes }),
});
