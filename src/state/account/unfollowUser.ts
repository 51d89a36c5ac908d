import { unfollowRequest } from '@/api/endpoints/social';
import { userSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';
import { FOLLOW_MANNERS, type Follow, makeRefusedFollowEpic } from './refusedFollow';

const slice = createFetchSlice('unfollowUser', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: ({ userId }: Follow) => unfollowRequest({ userId }),
      schema: { user: userSchema },
      ...FOLLOW_MANNERS,
    }),
  getGroupKey: ({ userId }) => userId,
});

export const unfollowUser = {
  ...slice,
  epics: [...slice.epics, makeRefusedFollowEpic(slice.types)],
};
