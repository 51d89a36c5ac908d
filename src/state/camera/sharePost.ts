import { postPhoto } from '@/api/endpoints/posts';
import { FETCH_POSTS_LIMIT } from '@/config/constants';
import { auth } from '../account/auth';
import { type AppState, actionType, type Epic, makeApiDuck } from '../kit';

const slice = makeApiDuck('sharePost', { endpoint: postPhoto, changes: 'posts/photo' });

const selectFirstPost = (state: AppState) => slice.selectors.selectData(state)?.posts?.[0];

/** A photo is never posted again by itself: after a lost answer, the own looks show whether it is out. */
const showOwnPosts = (type: string): Epic => ({
  type,
  run: ({ payload }, { dispatch, getState }) => {
    const userId = auth.selectors.selectUserId(getState());
    if (payload && userId) {
      const data = { userId, limit: FETCH_POSTS_LIMIT };
      dispatch({ type: actionType('userPosts', 'fetch'), payload: { data } });
    }
  },
});

/** Posts a photo with its tags. The answer stays for the screen that announces the post. */
export const sharePost = {
  ...slice,
  epics: [...slice.epics, ...[slice.types.SET_DATA, slice.types.SET_ERROR].map(showOwnPosts)],
  selectors: {
    ...slice.selectors,
    selectFirstPostId: (state: AppState) => selectFirstPost(state)?._id,
    selectFirstPostImage: (state: AppState) => selectFirstPost(state)?.image,
    selectFirstPostLink: (state: AppState) => selectFirstPost(state)?.shareLink,
    selectFirstPostItem: (state: AppState) => selectFirstPost(state)?.item,
  },
};
