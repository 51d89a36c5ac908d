import type { CommentId } from '@/api/records/comments';
import type { AppState } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

// What a post's comments and a comment's replies have in common.

export type CommentList = {
  data: CommentId[];
  /** Nothing follows the last id. Absent in a list that only the customer's own writing made. */
  isLast?: boolean;
  /** False only in a list that a notification opened in its middle. */
  isLastBackward?: boolean;
};

type Lists = { data?: Readonly<Record<string, CommentList>> | null };

export const putFirst = (list: CommentList | undefined, id: CommentId): CommentList => ({
  ...list,
  data: [id, ...(list?.data ?? [])],
});

export const takeOut = (list: CommentList | undefined, id: CommentId): CommentList => ({
  ...list,
  data: (list?.data ?? []).filter(other => other !== id),
});

/** A whole list, and the post or comment that it belongs to. */
export type Sync = { parentId: string; data: CommentList };

export const syncComments = (state: Lists, { parentId, data }: Sync) => ({
  data: { ...state.data, [parentId]: data },
});

export const addToList = (state: Lists, parentId: string, id: CommentId) =>
  syncComments(state, { parentId, data: putFirst(state.data?.[parentId], id) });

export const removeFromList = (state: Lists, parentId: string, id: CommentId) =>
  syncComments(state, { parentId, data: takeOut(state.data?.[parentId], id) });

type Base = { selectItem: (state: AppState, id: string) => CommentList | undefined };

export const createCommentListSelectors = ({ selectItem }: Base) => {
  const list = createListSelectors(selectItem);
  const isOpenAt = (end: 'isLast' | 'isLastBackward') => (state: AppState, id: string) =>
    list.selectIsFetched(state, id) && selectItem(state, id)?.[end] === false;
  return {
    selectItems: list.selectItems,
    selectCount: list.selectItemsLength,
    selectIsLoaded: list.selectIsFetched,
    selectIsLast: (state: AppState, id: string) => selectItem(state, id)?.isLast ?? true,
    selectLastItem: list.selectLastItemId,
    selectLastItemBackward: list.selectFirstItemId,
    selectCanLoadMore: isOpenAt('isLast'),
    selectCanLoadMoreBackward: isOpenAt('isLastBackward'),
  };
};
