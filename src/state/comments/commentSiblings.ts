import { fetchCommentsSiblings } from '@/api/endpoints/comments';
import type { CommentId } from '@/api/records/comments';
import { commentSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createComment } from './createComment';
import { type CommentList, putFirst, takeOut } from './lists';
import { type Created, getPublishedId, type Removed, removeComment } from './requests';

type SiblingsEntry = {
  comment?: CommentId;
  parent?: CommentId;
  previousSiblings?: CommentList;
  nextSiblings?: CommentList;
  previousParentSiblings?: CommentList;
  nextParentSiblings?: CommentList;
};

type State = { data?: Readonly<Record<string, SiblingsEntry>> | null };

const addSiblingsComment = ({ data }: State, action: Created) => {
  const id = getPublishedId(action);
  const { mentionedComment, replyTo } = action.request.payload;
  const entry = mentionedComment ? data?.[mentionedComment] : undefined;
  if (!id || !mentionedComment || !entry || (replyTo && replyTo !== entry.parent)) {
    return undefined;
  }
  const side = entry.parent && !replyTo ? 'previousParentSiblings' : 'previousSiblings';
  return { data: { ...data, [mentionedComment]: { ...entry, [side]: putFirst(entry[side], id) } } };
};

/** Without its own comment an entry counts as not loaded, so no thread opens around it again. */
const without = (entry: SiblingsEntry, id: CommentId): SiblingsEntry => ({
  comment: id === entry.comment || id === entry.parent ? undefined : entry.comment,
  parent: entry.parent,
  previousSiblings: takeOut(entry.previousSiblings, id),
  nextSiblings: takeOut(entry.nextSiblings, id),
  previousParentSiblings: takeOut(entry.previousParentSiblings, id),
  nextParentSiblings: takeOut(entry.nextParentSiblings, id),
});

// The comment leaves every entry, since an earlier notification may be opened again.
const removeSiblingComment = ({ data }: State, { request }: Removed) => ({
  data: Object.fromEntries(
    Object.entries(data ?? {}).map(([key, entry]) => [
      key,
      without({ ...entry }, request.payload.commentId),
    ]),
  ),
});

const page = { data: [commentSchema] } as const;

const slice = createFetchSlice('comments/siblings', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchCommentsSiblings,
      reads: 'comments',
      schema: {
        comment: commentSchema,
        parent: commentSchema,
        previousSiblings: page,
        nextSiblings: page,
        previousParentSiblings: page,
        nextParentSiblings: page,
      },
    }),
  getGroupKey: ({ commentId }) => commentId,
  extendReducer: () => ({
    [createComment.types.SET_DATA]: (state, action: Created) => addSiblingsComment(state, action),
    [removeComment.types.SET_DATA]: (state, action: Removed) => removeSiblingComment(state, action),
  }),
});

type Mentioned = CommentId | null | undefined;

const from =
  <Value>(read: (entry: SiblingsEntry) => Value) =>
  (state: AppState, id: Mentioned) =>
    read(slice.selectors.selectItem(state, id) ?? {});

const join = (before: CommentList | undefined, id: Mentioned, after: CommentList | undefined) => [
  ...(before?.data ?? []),
  ...(id ? [id] : []),
  ...(after?.data ?? []),
];

const getEnds = (before: CommentList | undefined, after: CommentList | undefined) => ({
  isLastBackward: before?.isLast,
  isLast: after?.isLast,
});

const joinSiblings = ({ previousSiblings, comment, nextSiblings }: SiblingsEntry) =>
  join(previousSiblings, comment, nextSiblings);

const getSiblingsEnds = ({ previousSiblings, nextSiblings }: SiblingsEntry) =>
  getEnds(previousSiblings, nextSiblings);

/** What stands around each comment that a notification pointed to. */
export const commentSiblings = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectHasItems: (state: AppState, id: Mentioned) => !!slice.selectors.selectItem(state, id),
    selectParent: from(({ parent }) => parent),
    selectIsLoaded: (state: AppState, id: Mentioned) =>
      !!slice.selectors.selectItem(state, id)?.comment &&
      !slice.selectors.selectItemLoading(state, id),
    // These give a new object at each call, so no component can subscribe to them.
    selectCombinedSiblingsItems: from(joinSiblings),
    selectSiblingsIsLast: from(getSiblingsEnds),
    selectCombinedCommentsItems: from(entry =>
      entry.parent
        ? join(entry.previousParentSiblings, entry.parent, entry.nextParentSiblings)
        : joinSiblings(entry),
    ),
    selectIsLast: from(entry =>
      entry.parent
        ? getEnds(entry.previousParentSiblings, entry.nextParentSiblings)
        : getSiblingsEnds(entry),
    ),
  },
};
