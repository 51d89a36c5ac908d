import { actionType, makeRefusedEpic } from '../kit';
import type { FetchTypes } from '../kit/fetchState';

/** `myUserId`: who follows. Without it, people and their lists show the follow only once it is answered. */
export type Follow = { userId: string; myUserId?: string };

/** The last tap counts. */
export const FOLLOW_MANNERS = {
  changes: ({ userId }: Follow) => `me/follow/${userId}`,
  replaces: ['followUser', 'unfollowUser'],
  records: ({ userId }: Follow) => [`user/${userId}`],
} as const;

/** After a refused follow, fetches both records again: each of them counts it. */
export const makeRefusedFollowEpic = (types: FetchTypes) =>
  makeRefusedEpic(types, ({ userId }: Follow) => [
    { type: actionType('user', 'fetch'), payload: { data: userId } },
    { type: actionType('auth', 'fetch') },
  ]);
