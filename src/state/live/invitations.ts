import { createSelector } from 'reselect';
import { inviteLiveFriends, searchLiveFriends } from '@/api/endpoints/live';
import type { PhoneContact } from '@/api/records/social';
import { isEquals } from '@/utils/equality';
import type { User } from '../entities/records';
import { userSchema } from '../entities/schemas';
import {
  type AppState,
  createFetchEpics,
  createFetchSlice,
  createLocalSlice,
  noRetryStrategy,
} from '../kit';
import { user } from '../social/user';

/** A row of the invite list: a user, or a contact with an id that only the list knows. */
export type InviteEntry = (User | PhoneContact) & { id: string };

const search = createFetchSlice('liveFriendsSearch', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: searchLiveFriends,
      schema: { connected: [userSchema], mivoUsers: [userSchema] },
      switchMap: true,
    }),
  getGroupKey: ({ searchPhrase }) => searchPhrase,
  actions: { setSearchPhrase: (state, searchPhrase: string) => ({ ...state, searchPhrase }) },
});

const selectSearchPhrase = (state: AppState) => {
  const own: { loading?: unknown; searchPhrase?: string } | undefined =
    search.selectors.selectState(state);
  return own?.searchPhrase;
};

/** The empty phrase is a phrase too: its answer is about the phone book. */
const ofPhrase =
  <Value>(select: (state: AppState, phrase: string) => Value) =>
  (state: AppState) => {
    const phrase = selectSearchPhrase(state);
    return phrase === undefined ? undefined : select(state, phrase);
  };

const selectAnswer = ofPhrase(search.selectors.selectItem);
const NO_ANSWER: Partial<NonNullable<ReturnType<typeof selectAnswer>>> = {};
const selectData = (state: AppState) => selectAnswer(state) ?? NO_ANSWER;

const selectUsersOf = (list: 'connected' | 'mivoUsers') =>
  createSelector([state => selectData(state)[list], user.selectors.selectData], (ids, users) =>
    (ids ?? []).flatMap(id => (users?.[id] ? { ...users[id], id } : [])),
  );
const selectMivoUsers = selectUsersOf('mivoUsers');
const selectConnected = selectUsersOf('connected');

const selectFriendsNotOnPlatform = createSelector(
  [state => selectData(state).notOnPlatform],
  contacts =>
    (contacts ?? []).map(contact => ({
      ...contact,
      id: Object.values(contact).join(''),
    })),
);

const selectFriends = createSelector(
  [selectFriendsNotOnPlatform, selectMivoUsers, selectConnected],
  (contacts, users, connected) => {
    const all: InviteEntry[] = [...contacts, ...users, ...connected];
    const lastPlaces = new Map(all.map(({ id }, index) => [id, index]));
    return all.filter(({ id }, index) => !id || lastPlaces.get(id) === index);
  },
);

const selectPhraseLoading = ofPhrase(search.selectors.selectItemLoading);
const selectHasPhraseFailed = ofPhrase(search.selectors.selectItemHasFailedToLoad);

/** The people who can be invited to a show. Its selectors speak of the current phrase. */
export const liveFriendsSearch = {
  ...search,
  selectors: {
    ...search.selectors,
    selectSearchPhrase,
    selectData,
    selectMivoUsers,
    selectConnected,
    selectFriendsNotOnPlatform,
    selectFriends,
    selectHasItems: (state: AppState) => selectFriends(state).length > 0,
    selectLoading: (state: AppState) => selectPhraseLoading(state) ?? false,
    selectHasFailedToLoad: (state: AppState) => selectHasPhraseFailed(state) ?? false,
  },
};

/** How many of the chosen people the bar shows. */
const SHOWN = 5;

type Selection = { selected: readonly InviteEntry[] };

const initialState: Selection = { selected: [] };

const selectIsSelected = ({ selected }: Selection, entry: InviteEntry) =>
  selected.some(other => isEquals(other, entry));

export const friendsSelectedToLive = createLocalSlice('friendsSelectedToLive', {
  initialState,
  actions: {
    selectItem: (state, entry: InviteEntry) =>
      selectIsSelected(state, entry) ? undefined : { selected: [...state.selected, entry] },
    unselectItem: ({ selected }, entry: InviteEntry) => ({
      selected: selected.filter(other => !isEquals(other, entry)),
    }),
    reset: () => initialState,
  },
  selectors: {
    selectSelected: ({ selected }) => selected,
    selectIsSelected,
    selectFirstUsers: createSelector([({ selected }: Selection) => selected], selected =>
      selected.slice(0, SHOWN).map(({ id }) => id),
    ),
    selectSelectedMoreCount: ({ selected }) => Math.max(0, selected.length - SHOWN),
  },
});

/** Not tried again: the app can't see who was invited, and nobody should get two messages. */
export const liveInviteFriends = createFetchSlice('liveInviteFriends', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: inviteLiveFriends, retryStrategy: noRetryStrategy }),
});
