import { updateEmail as sendEmail } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Asks for another e-mail address, which the customer then has to confirm. */
export const updateEmail = createFetchSlice('updateEmail', {
  createEpics: types => createFetchEpics({ types, endpoint: sendEmail }),
});
