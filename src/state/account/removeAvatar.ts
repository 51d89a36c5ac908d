import { removeUserAvatar } from '@/api/endpoints/account';
import { createFetchEpics, createFetchSlice } from '../kit';
import { makeFetchAgainEpic } from './ownRecord';
import { AVATAR_MANNERS } from './updateAvatar';

const slice = createFetchSlice('removeAvatar', {
  createEpics: types => createFetchEpics({ types, endpoint: removeUserAvatar, ...AVATAR_MANNERS }),
});

export const removeAvatar = { ...slice, epics: [...slice.epics, makeFetchAgainEpic(slice.types)] };
