import { checkPhoneCredentials as checkCode } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';
import { findInOwnRecord, makeFetchAgainEpic } from './ownRecord';

type Credentials = Parameters<typeof checkCode>[0];

const slice = createFetchSlice('checkPhoneCredentials', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: checkCode,
      changes: 'me/profile/phone',
      replaces: ['checkPhoneCredentials'],
      // The server accepts a code only once.
      findOutcome: findInOwnRecord(
        ({ phoneVerified, phoneNumber }, sent: Credentials) =>
          !!phoneVerified && phoneNumber === sent.phoneNumber,
        {} as unknown,
      ),
    }),
});

/** Has the server compare the typed code with the one that it texted. */
export const checkPhoneCredentials = {
  ...slice,
  epics: [...slice.epics, makeFetchAgainEpic(slice.types)],
};
