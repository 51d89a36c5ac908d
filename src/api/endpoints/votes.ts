import { api, path } from '../client';
import type { Page } from '../records/common';
import type { PostId } from '../records/post';
import type { UserRecord } from '../records/user';
import type { VoteKind, VotePolicyAnswer, VotesAnswer, VotesBody } from '../records/vote';

export const voteOnPosts = (votes: VotesBody) => api.put<VotesAnswer>('/api/v1/post/vote', votes);

export const getVotePolicy = (query: { mobileVersion: string }) =>
  api.get<VotePolicyAnswer>('/api/v1/post/vote-policy', query);

/** `last` is the last voter of the page before. */
type VotersQuery = { type: VoteKind; last?: string };

export const fetchVotes = ({ postId, query }: { postId: PostId; query: VotersQuery }) =>
  api.get<Page<UserRecord>>(path`/api/v1/post/${postId}/users`, query);

/** The voters on several posts together. */
export const fetchFeedbackVotes = (query: VotersQuery & { postIds: PostId[] }) =>
  api.get<Page<UserRecord>>('/api/v1/post/users', query);
