import { createSelector } from 'reselect';
import { fetchUserByUsername } from '@/api/endpoints/social';
import { DEBOUNCE_TIME } from '@/config/constants';
import { userSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('inviteSearch', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchUserByUsername,
      schema: { data: userSchema },
      debounceTime: DEBOUNCE_TIME,
      // A slow answer would bring the owner of a name that the customer has typed over.
      switchMap: true,
    }),
});

const selectUser = (state: AppState) => slice.selectors.selectData(state)?.data;

/** The person with exactly the username that the customer typed. */
export const inviteSearch = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectUser,
    selectUsers: createSelector(selectUser, id => (id ? [id] : [])),
  },
};
