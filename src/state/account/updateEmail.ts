import { updateEmail as sendEmail } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';
import { findInOwnRecord, makeFetchAgainEpic } from './ownRecord';

const slice = createFetchSlice('updateEmail', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: sendEmail,
      changes: 'me/profile/email',
      replaces: ['updateEmail'],
      // Each try would send another letter.
      findOutcome: findInOwnRecord(({ email }, sent: string) => email === sent, { success: true }),
    }),
});

/** Asks for another e-mail address, which the customer then has to confirm. */
export const updateEmail = { ...slice, epics: [...slice.epics, makeFetchAgainEpic(slice.types)] };
