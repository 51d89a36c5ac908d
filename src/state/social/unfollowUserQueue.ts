import { createLocalSlice, type FetchAction } from '../kit';
import { type Follow, unfollowUser } from './followUser';

const end = () => ({ unfollowId: null });

/** Whose unfollowing is on its way to the server. */
export const unfollowUserQueue = createLocalSlice('unfollowUserQueue', {
  initialState: { unfollowId: null as string | null },
  actions: {},
  reactions: {
    [unfollowUser.types.FETCH]: (_, { payload }: FetchAction<Follow>) => ({
      unfollowId: payload?.data.userId ?? null,
    }),
    [unfollowUser.types.SET_DATA]: end,
    [unfollowUser.types.SET_ERROR]: end,
  },
  selectors: { selectUnfollowedUser: ({ unfollowId }) => unfollowId },
});
