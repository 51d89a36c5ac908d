import { followRequest } from '@/api/endpoints/social';
import { userSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';
import { FOLLOW_MANNERS, type Follow, makeRefusedFollowEpic } from './refusedFollow';

const slice = createFetchSlice('followUser', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: ({ userId }: Follow) => followRequest({ userId }),
      schema: { user: userSchema },
      ...FOLLOW_MANNERS,
    }),
  getGroupKey: ({ userId }) => userId,
});

export const followUser = {
  ...slice,
  epics: [...slice.epics, makeRefusedFollowEpic(slice.types)],
};
