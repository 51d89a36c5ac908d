import { weakMapMemoize } from 'reselect';
import type { CommentId } from '@/api/records/comments';
import { t } from '@/i18n/t';
import { distanceInWordsToNow, formatTsToISO } from '@/utils/dateTexts';
import { auth } from '../account/auth';
import type { Comment } from '../entities/records';
import { commentSchema } from '../entities/schemas';
import {
  type AppState,
  actionType,
  createTableSlice,
  type ErrorAction,
  type FetchAction,
} from '../kit';
import { parseCommentTags } from './parseCommentTags';
import {
  type Created,
  commentLike,
  commentUnlike,
  getPublishedId,
  type Reaction,
  type Removed,
  removeComment,
} from './requests';

type State = { data?: Readonly<Record<string, Comment>> | null };

const NO_COMMENT: Comment = {};

const countReplies = ({ repliesCount }: Comment) => repliesCount ?? 0;
const countLikes = ({ reactions }: Comment) => reactions?.like ?? 0;

const change = ({ data }: State, id: CommentId, getChanges: (comment: Comment) => Comment) => {
  const comment = data?.[id] ?? NO_COMMENT;
  return { data: { ...data, [id]: { ...comment, ...getChanges(comment) } } };
};

const addCommentData = (state: State, action: Created) => {
  const id = getPublishedId(action);
  if (!id) {
    return undefined;
  }
  const { replyTo } = action.request.payload;
  const counted = replyTo
    ? change(state, replyTo, parent => ({ repliesCount: countReplies(parent) + 1 }))
    : state;
  return change(counted, id, () => ({ ...action.payload.data, topReplies: [] }));
};

const decrementRepliesCount = (state: State, { request }: Removed) => {
  const { commentId, replyTo } = request.payload;
  return replyTo
    ? change(state, replyTo, parent => ({
        repliesCount: Math.max(0, countReplies(parent) - 1),
        topReplies: parent.topReplies?.filter(id => id !== commentId),
      }))
    : undefined;
};

/** Changes nothing for a like that a later tap has taken back before the server refused it. */
const setLike = (state: State, { payload }: FetchAction<Reaction>, like: boolean) => {
  const id = payload?.data.commentId;
  return id && !!state.data?.[id]?.myReactions?.like !== like
    ? change(state, id, comment => ({
        myReactions: { like },
        reactions: { like: Math.max(0, countLikes(comment) + (like ? 1 : -1)) },
      }))
    : undefined;
};

const addCommentLike = (state: State, action: FetchAction<Reaction>) =>
  setLike(state, action, true);
const removeCommentLike = (state: State, action: FetchAction<Reaction>) =>
  setLike(state, action, false);
const revertAddCommentLike = (state: State, { request }: ErrorAction<Reaction>) =>
  removeCommentLike(state, request);
const revertRemoveCommentLike = (state: State, { request }: ErrorAction<Reaction>) =>
  addCommentLike(state, request);

const table = createTableSlice('comments', {
  schema: commentSchema,
  extendReducer: () => ({
    [actionType('comment/create', 'setData')]: addCommentData,
    [removeComment.types.SET_DATA]: decrementRepliesCount,
    [commentLike.types.FETCH]: addCommentLike,
    [commentUnlike.types.FETCH]: removeCommentLike,
    [commentLike.types.SET_ERROR]: revertAddCommentLike,
    [commentUnlike.types.SET_ERROR]: revertRemoveCommentLike,
  }),
});

const from =
  <Value>(read: (comment: Comment) => Value) =>
  (state: AppState, id: CommentId | null | undefined) =>
    read(table.selectors.selectItem(state, id) ?? NO_COMMENT);

const isMe = (field: 'commentAuthorId' | 'postAuthorId') => (state: AppState, id: CommentId) => {
  const myId = auth.selectors.selectUserId(state);
  return !!myId && myId === table.selectors.selectItem(state, id)?.[field];
};

const getCreatedAtText = ({ createdAt }: Comment) => {
  const distance = createdAt ? distanceInWordsToNow(formatTsToISO(new Date(createdAt))) : '';
  return distance ? `${distance} ${t('date.ago')}` : undefined;
};

/** Every comment that the app has received, by id. A removed one stays; the lists drop it. */
export const comments = {
  ...table,
  selectors: {
    ...table.selectors,
    selectParsedBody: from(
      weakMapMemoize(({ commentBody, tags }: Comment) => parseCommentTags(commentBody, tags)),
    ),
    selectHumanizedBody: from(({ humanizedBody }) => humanizedBody),
    selectAuthorDisplayName: from(comment => comment.commentAuthorDisplayName),
    selectImage: from(({ commentAuthorPicture }) => commentAuthorPicture),
    selectBlurHash: from(({ commentAuthorBlurHash }) => commentAuthorBlurHash),
    selectCommentAuthorId: from(({ commentAuthorId }) => commentAuthorId),
    selectIsMyComment: isMe('commentAuthorId'),
    selectIsMyPostComment: isMe('postAuthorId'),
    selectPostId: from(({ postId }) => postId),
    selectReplyTo: from(({ replyTo }) => replyTo),
    selectRepliesCount: from(countReplies),
    selectIsVerifiedBuyer: from(({ verifiedBuyer }) => !!verifiedBuyer),
    selectScoring: from(({ scoring }) => scoring),
    selectCreatedAtText: from(getCreatedAtText),
    selectIsLikedByMe: from(({ myReactions }) => !!myReactions?.like),
    selectLikesCount: from(countLikes),
    selectLastItem: from(({ topReplies }) => topReplies?.at(-1)),
    /** It has replies that did not come with it. */
    selectCanLoadMore: from(comment => countReplies(comment) > (comment.topReplies?.length ?? 0)),
  },
};
