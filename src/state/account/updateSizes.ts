import { updateSizes as sendSizes } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Each save holds all sizes, so the latest counts: an older answer must not undo a newer choice. */
export const updateSizes = createFetchSlice('updateSizes', {
  createEpics: types => createFetchEpics({ types, endpoint: sendSizes, switchMap: true }),
});
