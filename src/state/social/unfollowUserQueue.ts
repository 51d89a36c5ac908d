import type { Follow } from '../account/refusedFollow';
import { actionType, createLocalSlice, type FetchAction } from '../kit';

const end = () => ({ unfollowId: null });

/** Whose unfollowing is on its way to the server. */
export const unfollowUserQueue = createLocalSlice('unfollowUserQueue', {
  initialState: { unfollowId: null as string | null },
  actions: {},
  reactions: {
    [actionType('unfollowUser', 'fetch')]: (_, { payload }: FetchAction<Follow>) => ({
      unfollowId: payload?.data.userId ?? null,
    }),
    [actionType('unfollowUser', 'setData')]: end,
    [actionType('unfollowUser', 'setError')]: end,
  },
  selectors: { selectUnfollowedUser: ({ unfollowId }) => unfollowId },
});
