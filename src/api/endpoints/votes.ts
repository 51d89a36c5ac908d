/*
 * Sends votes and reads the vote policy and the voters, each answer checked against the shape
 * given to `expecting`. A success that doesn't fit its shape comes back with `ok` false.
 */
import { api, path } from '../client';
import type { PostId } from '../records/post';
import type { VoteKind, VotesBody } from '../records/vote';
import { listInData, page } from '../shapes/common';
import { user } from '../shapes/content';
import { votePolicyTier, votesAnswer } from '../shapes/posts';

/**
 * As a PUT it goes out with `isRead` false, so it doesn't count as repeatable.
 */
export const voteOnPosts = (votes: VotesBody) =>
  api.expecting(votesAnswer).put('/api/v1/post/vote', votes);

export const getVotePolicy = (query: { mobileVersion: string }) =>
  api.expecting(listInData(votePolicyTier)).get('/api/v1/post/vote-policy', query);

/** `last` is the last voter of the page before. */
type VotersQuery = { type: VoteKind; last?: string };

/**
 * Without `last` the query holds just `type`, which asks for the first page.
 */
export const fetchVotes = ({ postId, query }: { postId: PostId; query: VotersQuery }) =>
  api.expecting(page(user)).get(path`/api/v1/post/${postId}/users`, query);

/** The voters on several posts together. */
export const fetchFeedbackVotes = (query: VotersQuery & { postIds: PostId[] }) =>
  api.expecting(page(user)).get('/api/v1/post/users', query);
