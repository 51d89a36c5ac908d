import { postPhoto } from '@/api/endpoints/posts';
import { type AppState, makeApiDuck } from '../kit';

const slice = makeApiDuck('sharePost', { endpoint: postPhoto });

const selectFirstPost = (state: AppState) => slice.selectors.selectData(state)?.posts?.[0];

/** Posts a photo with its tags. The answer stays for the screen that announces the post. */
export const sharePost = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectFirstPostId: (state: AppState) => selectFirstPost(state)?._id,
    selectFirstPostImage: (state: AppState) => selectFirstPost(state)?.image,
    selectFirstPostLink: (state: AppState) => selectFirstPost(state)?.shareLink,
    selectFirstPostItem: (state: AppState) => selectFirstPost(state)?.item,
  },
};
