import { createSelector } from 'reselect';
import { uploadPhonebook } from '@/api/endpoints/social';
import { isEquals } from '@/utils/equality';
import { recordSearcher } from '@/utils/recordSearcher';
import { userSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { invite } from './invite';
import { user } from './user';

const { shape, string } = recordSearcher;

const userSearcher = shape({ name: string, surname: string, username: string });
const notOnPlatformUserSearcher = shape({ fullName: string, phoneNumber: string });

const slice = createFetchSlice('contacts', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: uploadPhonebook,
      schema: { data: { availableToFollow: [userSchema] } },
    }),
});

const NOBODY: readonly never[] = [];

const selectAnswer = (state: AppState) => slice.selectors.selectData(state)?.data;
const selectAvailableToFollow = (state: AppState) =>
  selectAnswer(state)?.availableToFollow ?? NOBODY;
const selectNotOnPlatform = (state: AppState) => selectAnswer(state)?.notOnPlatform ?? NOBODY;
const { selectSearchValue } = invite.selectors;

const selectAvailableToFollowFiltered = createSelector(
  [selectAvailableToFollow, user.selectors.selectData, selectSearchValue],
  (ids, users, query) => {
    const matches = userSearcher(query);
    return ids.filter(id => matches(users?.[id]));
  },
  { memoizeOptions: { resultEqualityCheck: isEquals } },
);

const selectNotOnPlatformFiltered = createSelector(
  [selectNotOnPlatform, selectSearchValue],
  (others, query) => others.filter(notOnPlatformUserSearcher(query)),
);

/** The phone book as the server splits it: people to follow, and contacts to invite. */
export const contacts = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectAvailableToFollow,
    selectAvailableToFollowFiltered,
    selectNotOnPlatformFiltered,
    selectIsContactsSearchEmpty: (state: AppState) =>
      selectAvailableToFollowFiltered(state).length === 0 &&
      selectNotOnPlatformFiltered(state).length === 0,
  },
};
