import type { MediaFile } from '@/platform/formFile/types';
import { api, convertToFormData, path, postForm, withPage } from '../client';
import type { Done } from '../records/common';
import type {
  FeedAnswer,
  FeedBody,
  PhotoTag,
  PostId,
  PostRecord,
  PostsAnswer,
  ReviewAnswer,
  VideoViewsBody,
} from '../records/post';

/** The public feed or, with a template's hash, a curated one, which is read by page. */
export const getFeed = ({
  templateHash,
  nextPageParams,
  ...body
}: FeedBody & { templateHash?: string; nextPageParams?: string }) =>
  api.post<FeedAnswer>(
    templateHash
      ? withPage(path`/api/v5/feed/curated/${templateHash}`, nextPageParams)
      : '/api/v5/feed',
    body,
  );

export const postPhoto = (post: { photo: MediaFile; items: PhotoTag[] }) =>
  postForm<{ posts: PostRecord[] }>('/api/v2/post', convertToFormData(post));

export const fetchPostById = (id: PostId) => api.get<PostRecord>(path`/api/v2/post/${id}`);

export const fetchPostByHash = (hash: string) =>
  api.get<{ data: PostRecord }>(path`/api/v1/post/hash/${hash}`);

export const populatePosts = (postsIds: PostId[]) =>
  api.post<PostsAnswer>('/api/v1/post/read-many', { postsIds });

export const deletePost = ({ postId }: { postId: PostId }) =>
  api.delete<Done>(path`/api/v1/post/${postId}`);

export const createReview = (review: { posts: PostId[] }) =>
  api.post<Done>('/api/advice/reviews/v1', review);

export const fetchReview = ({ reviewId }: { reviewId: string }) =>
  api.get<ReviewAnswer>(path`/api/advice/reviews/${reviewId}/v1`);

export const updateAdviceViews = (views: VideoViewsBody) =>
  api.post<PostsAnswer>('/api/advice/views/v2', views);

export const deleteAdvicePost = (ids: PostId[]) =>
  api.delete<Done>('/api/advice/posts/v1', {}, { data: { ids } });
