import { FETCH_POSTS_LIMIT } from '@/config/constants';
import { auth } from '../account/auth';
import { actionType, type Epic } from '../kit';

/** Fetches the customer's own looks whenever an action of this type has told of a change. */
export const showOwnPosts = (type: string): Epic => ({
  type,
  run: ({ payload }, { dispatch, getState }) => {
    const userId = auth.selectors.selectUserId(getState());
    if (payload && userId) {
      const data = { userId, limit: FETCH_POSTS_LIMIT };
      dispatch({ type: actionType('userPosts', 'fetch'), payload: { data } });
    }
  },
});
