import { postPhoto } from '@/api/endpoints/posts';
import { type AppState, makeApiDuck } from '../kit';
import { showOwnPosts } from '../posts/showOwnPosts';

const slice = makeApiDuck('sharePost', { endpoint: postPhoto, changes: 'posts/photo' });

const selectFirstPost = (state: AppState) => slice.selectors.selectData(state)?.posts?.[0];

/**
 * Posts a photo with its tags. The answer stays for the screen that announces the post. It is never
 * posted again by itself: after a lost answer, the own looks show whether it is out.
 */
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
