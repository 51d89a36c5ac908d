import { updateGender as sendGender } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';
import { makeFetchAgainEpic } from './ownRecord';

const slice = createFetchSlice('updateGender', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: sendGender,
      changes: 'me/profile/gender',
      replaces: ['updateGender'],
    }),
});

export const updateGender = { ...slice, epics: [...slice.epics, makeFetchAgainEpic(slice.types)] };
