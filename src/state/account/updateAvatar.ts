import { updateUserAvatar } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';
import { makeFetchAgainEpic } from './ownRecord';

/** Not a part of "me/profile": no other change should wait for a long upload. */
export const AVATAR_MANNERS = {
  changes: 'me/avatar',
  replaces: ['updateAvatar', 'removeAvatar'],
} as const;

const slice = createFetchSlice('updateAvatar', {
  createEpics: types => createFetchEpics({ types, endpoint: updateUserAvatar, ...AVATAR_MANNERS }),
  actions: { setLoading: () => ({ loading: true }) },
});

/**
 * Sends a new picture. `setLoading` comes first, as soon as one is picked: the avatar shows its
 * loader while the form is still being built.
 */
export const updateAvatar = { ...slice, epics: [...slice.epics, makeFetchAgainEpic(slice.types)] };
