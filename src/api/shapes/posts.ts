import type { Page } from '../records/common';
import type { FeedAnswer, PostRecord } from '../records/post';
import type { VotePolicyTier, VotesAnswer } from '../records/vote';
import { post } from './content';
import { anything, flag, listOrEmpty, needed, number, record, text } from './shape';

export const feedAnswer = record<FeedAnswer>({
  data: listOrEmpty(post),
  isLast: flag,
  id: text,
  templateHash: text,
  nextPageParams: text,
  newest: anything,
  oldest: anything,
  meta: record({ kind: text, version: anything }),
});

export const relatedPosts = record<Page<PostRecord> & { nextPage?: number }>({
  data: listOrEmpty(post),
  isLast: flag,
  nextPage: number,
});

export const postList = record<{ posts: PostRecord[] }>({ posts: listOrEmpty(post) });

export const votesAnswer = record<VotesAnswer>({ posts: listOrEmpty(post), creditAdded: number });

export const votePolicyTier = record<VotePolicyTier>({
  votes: needed(number),
  credits: needed(number),
  visibleVotes: number,
});
