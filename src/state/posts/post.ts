import { fetchPostById } from '@/api/endpoints/posts';
import type { ProductInShow } from '@/api/records/live';
import type { VoteKind, VotesBody } from '@/api/records/posts';
import { ungroup } from '@/utils/lists';
import { STATUS_AWAITING_ACCEPT } from '../comments/constants';
import type { Post } from '../entities/records';
import { postSchema } from '../entities/schemas';
import {
  actionType,
  createFetchEpics,
  createTableSlice,
  type FetchAction,
  type ResultAction,
} from '../kit';
import { createPostSelectors } from './postSelectors';

type State = { data?: Readonly<Record<string, Post>> | null };

/** Writes fields of a post. Before the post itself arrives, its record holds them alone. */
const write = ({ data }: State, id: string, changes: Post) => ({
  data: { ...data, [id]: { ...data?.[id], ...changes } },
});

const COUNTS = { recommended: 'recommendedCount', disapproved: 'disapprovedCount' } as const;
const OPPOSITES = { recommended: 'disapproved', disapproved: 'recommended' } as const;

/** The record with the customer's new vote in it. */
const countVote = (post: Post, kind: keyof typeof COUNTS): Post => {
  const opposite = OPPOSITES[kind];
  return {
    ...post,
    ...(post.myVote === opposite && {
      [COUNTS[opposite]]: Math.max(0, (post[COUNTS[opposite]] ?? 0) - 1),
    }),
    ...(post.myVote === null && { voted: (post.voted ?? 0) + 1 }),
    [COUNTS[kind]]: (post[COUNTS[kind]] ?? 0) + 1,
    myVote: kind,
  };
};

const countVotes = ({ data }: State, votes: Readonly<Record<string, VoteKind>>) => {
  const changed: Record<string, Post> = {};
  for (const id in votes) {
    const post = data?.[id];
    const kind = votes[id];
    // The count of a post that is not here arrives with the post.
    if (post && kind && kind !== 'skipped' && post.myVote !== kind) {
      changed[id] = countVote(post, kind);
    }
  }
  return Object.keys(changed).length > 0 ? { data: { ...data, ...changed } } : undefined;
};

type NewComment = { id: string; postId: string; moderationStatus?: string };

const table = createTableSlice('post', {
  schema: postSchema,
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchPostById, schema: postSchema, entity: true }),
  actions: {
    setMentionedComment: (
      state,
      { postId, commentId }: { postId: string; commentId: string | null | undefined },
    ) => write(state, postId, { mentionedCommentId: commentId }),
    resetMostRecentComment: (state, postId: string) =>
      write(state, postId, { mostRecentComment: null }),
  },
  extendReducer: () => ({
    // The counts move when the votes go out, not when the answer arrives.
    [actionType('votePosts', 'fetch')]: (state, { payload }: FetchAction<VotesBody>) =>
      payload && countVotes(state, ungroup(payload.data)),
    [actionType('comment/create', 'setData')]: (state, { payload }: ResultAction<NewComment>) => {
      const { id, postId, moderationStatus } = payload.data;
      return moderationStatus === STATUS_AWAITING_ACCEPT
        ? undefined
        : write(state, postId, {
            mostRecentComment: id,
            commentsCount: (state.data?.[postId]?.commentsCount ?? 0) + 1,
          });
    },
    [actionType('comment/remove', 'setData')]: (
      state,
      { request }: ResultAction<unknown, { postId: string; repliesCount?: number }>,
    ) => {
      const { postId, repliesCount = 0 } = request.payload;
      const count = state.data?.[postId]?.commentsCount;
      return count === undefined
        ? undefined
        : write(state, postId, { commentsCount: Math.max(0, count - repliesCount - 1) });
    },
    [actionType('liveSchedule', 'setData')]: (
      state,
      { request }: ResultAction<unknown, { liveId: string }>,
    ) => write(state, request.payload.liveId, { publishStatus: 'scheduled' }),
    [actionType('liveProducts', 'setData')]: (
      state,
      { payload, request }: ResultAction<{ data: ProductInShow[] }, { liveId: string }>,
    ) => write(state, request.payload.liveId, { products: payload.data.data }),
  }),
});

/** Every look and live show that the app has received. Screens hold ids and read the facts here. */
export const post = { ...table, selectors: createPostSelectors(table.selectors) };
