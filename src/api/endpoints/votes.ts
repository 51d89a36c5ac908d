import { api } from '../client';
import type { PostRecord } from '../records/post';

export type VotesBody = { recommended: string[]; disapproved: string[]; skipped: string[] };

/** `creditAdded`: dollars that these votes earned. */
export type VotesAnswer = { posts: PostRecord[]; creditAdded?: number };

export const voteOnPosts = (votes: VotesBody) => api.put<VotesAnswer>('/api/v1/post/vote', votes);
