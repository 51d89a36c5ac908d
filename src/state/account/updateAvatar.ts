import { updateUserAvatar } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';

/**
 * Sends a new picture. `setLoading` comes first, as soon as one is picked: the avatar shows its
 * loader while the form is still being built.
 */
export const updateAvatar = createFetchSlice('updateAvatar', {
  createEpics: types => createFetchEpics({ types, endpoint: updateUserAvatar }),
  actions: { setLoading: () => ({ loading: true }) },
});
