import { removeUserAvatar } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';
import { AVATAR_MANNERS } from './updateAvatar';

export const removeAvatar = createFetchSlice('removeAvatar', {
  createEpics: types => createFetchEpics({ types, endpoint: removeUserAvatar, ...AVATAR_MANNERS }),
});
