import { updateCosmeticsPreference as sendPreference } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';
import { makeFetchAgainEpic } from './ownRecord';

const slice = createFetchSlice('updateCosmeticsPreference', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: sendPreference,
      changes: 'me/profile/cosmetics',
      replaces: ['updateCosmeticsPreference'],
    }),
});

/** Sends the whole record, so the latest change counts. */
export const updateCosmeticsPreference = {
  ...slice,
  epics: [...slice.epics, makeFetchAgainEpic(slice.types)],
};
