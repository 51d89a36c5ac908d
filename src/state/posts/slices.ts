import type { Slice } from '../kit';
import { post } from './post';
import { postPreview } from './postPreview';
import { deleteAdvicePost, deletePost, populatePosts, updateAdviceViews } from './requests';
import { review } from './review';
import { videoAnimation2 } from './videoAnimation2';

export const postsSlices: readonly Slice[] = [
  deleteAdvicePost,
  deletePost,
  populatePosts,
  post,
  postPreview,
  review,
  updateAdviceViews,
  videoAnimation2,
];
