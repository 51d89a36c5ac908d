import { followRequest, unfollowRequest } from '@/api/endpoints/social';
import { userSchema } from '../entities/schemas';
import { actionType, createFetchEpics, createFetchSlice, makeRefusedEpic } from '../kit';
import type { FetchTypes } from '../kit/fetchState';

/** `myUserId`: who follows. Without it, people and their lists show the follow only once it is answered. */
export type Follow = { userId: string; myUserId?: string };

/** A follow and an unfollow replace each other while they wait, so that the last tap is sent. */
const MANNERS = {
  changes: ({ userId }: Follow) => `me/follow/${userId}`,
  replaces: ['followUser', 'unfollowUser'],
  records: ({ userId }: Follow) => [`user/${userId}`],
} as const;

/** After a refused follow, fetches both records again: each of them counts it. */
const makeUserRefusedEpic = (types: FetchTypes) =>
  makeRefusedEpic(types, ({ userId }: Follow) => [
    { type: actionType('user', 'fetch'), payload: { data: userId } },
    { type: actionType('auth', 'fetch') },
  ]);

const follow = createFetchSlice('followUser', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: ({ userId }: Follow) => followRequest({ userId }),
      schema: { user: userSchema },
      ...MANNERS,
    }),
  getGroupKey: ({ userId }) => userId,
});
export const followUser = {
  ...follow,
  epics: [...follow.epics, makeUserRefusedEpic(follow.types)],
};

const unfollow = createFetchSlice('unfollowUser', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: ({ userId }: Follow) => unfollowRequest({ userId }),
      schema: { user: userSchema },
      ...MANNERS,
    }),
  getGroupKey: ({ userId }) => userId,
});
export const unfollowUser = {
  ...unfollow,
  epics: [...unfollow.epics, makeUserRefusedEpic(unfollow.types)],
};
