import { removeUserAvatar } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';

export const removeAvatar = createFetchSlice('removeAvatar', {
  createEpics: types => createFetchEpics({ types, endpoint: removeUserAvatar }),
});
