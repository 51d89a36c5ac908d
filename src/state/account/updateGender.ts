import { updateGender as sendGender } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';

export const updateGender = createFetchSlice('updateGender', {
  createEpics: types => createFetchEpics({ types, endpoint: sendGender }),
});
