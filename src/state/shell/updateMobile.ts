import { setUserMobile } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Tells the server which phone, and which version of the app, the customer uses. */
export const updateMobile = createFetchSlice('updateMobile', {
  createEpics: types => createFetchEpics({ types, endpoint: setUserMobile }),
});
