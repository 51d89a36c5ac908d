import { type FetchAction, getIsReplayed } from '../kit';
import type { Follow } from './followUser';

/**
 * Who follows whom, or no longer does, where that is to show before the server answers. A follow that
 * waited for the network was shown when the customer asked for it.
 */
export const getFollowToShow = (action: FetchAction<Follow>): Required<Follow> | undefined => {
  const { userId, myUserId } = action.payload?.data ?? {};
  return userId && myUserId && !getIsReplayed(action) ? { userId, myUserId } : undefined;
};
