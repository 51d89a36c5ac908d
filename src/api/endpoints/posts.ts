import type { MediaFile } from '@/platform/formFile/types';
import { api, convertToFormData, path, postForm, withPage } from '../client';
import { inData, listInData, page } from '../records/common';
import { post, user } from '../records/content';
import {
  type FeedBody,
  feedAnswer,
  type PhotoTag,
  type PostId,
  postList,
  type VideoViewsBody,
  type VoteKind,
  type VotesBody,
  votePolicyTier,
  votesAnswer,
} from '../records/posts';

/**
 * The public feed or, with a template's hash, a curated one, which is read by page. No `api.search`: the
 * kit would ask again for what the Feed, which knows what it still needs, asks for by itself.
 */
export const getFeed = ({
  templateHash,
  nextPageParams,
  ...body
}: FeedBody & { templateHash?: string; nextPageParams?: string }) =>
  api
    .expecting(feedAnswer)
    .post(
      templateHash
        ? withPage(path`/api/v5/feed/curated/${templateHash}`, nextPageParams)
        : '/api/v5/feed',
      body,
    );

export const postPhoto = (post: { photo: MediaFile; items: PhotoTag[] }) =>
  postForm(postList, '/api/v2/post', convertToFormData(post));

export const fetchPostById = (id: PostId) => api.expecting(post).get(path`/api/v2/post/${id}`);

export const fetchPostByHash = (hash: string) =>
  api.expecting(inData(post)).get(path`/api/v1/post/hash/${hash}`);

export const populatePosts = (postsIds: PostId[]) =>
  api.expecting(listInData(post)).search('/api/v1/post/read-many', { postsIds });

export const deletePost = ({ postId }: { postId: PostId }) =>
  api.delete(path`/api/v1/post/${postId}`);

export const createReview = (review: { posts: PostId[] }) =>
  api.post('/api/advice/reviews/v1', review);

export const fetchReview = ({ reviewId }: { reviewId: string }) =>
  api.expecting(inData(postList)).get(path`/api/advice/reviews/${reviewId}/v1`);

export const updateAdviceViews = (views: VideoViewsBody) =>
  api.expecting(listInData(post)).post('/api/advice/views/v2', views);

export const deleteAdvicePost = (ids: PostId[]) =>
  api.delete('/api/advice/posts/v1', {}, { data: { ids } });

export const voteOnPosts = (votes: VotesBody) =>
  api.expecting(votesAnswer).put('/api/v1/post/vote', votes);

export const getVotePolicy = (query: { mobileVersion: string }) =>
  api.expecting(listInData(votePolicyTier)).get('/api/v1/post/vote-policy', query);

/** `last` is the last voter of the page before. */
type VotersQuery = { type: VoteKind; last?: string };

export const fetchVotes = ({ postId, query }: { postId: PostId; query: VotersQuery }) =>
  api.expecting(page(user)).get(path`/api/v1/post/${postId}/users`, query);

/** The voters on several posts together. */
export const fetchFeedbackVotes = (query: VotersQuery & { postIds: PostId[] }) =>
  api.expecting(page(user)).get('/api/v1/post/users', query);
