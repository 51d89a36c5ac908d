import type { CommentId } from '@/api/records/comments';
import { t } from '@/i18n/t';
import { createLocalSlice, type FetchAction } from '../kit';
import { commentReplies } from './commentReplies';
import { postComments } from './postComments';
import { type Removal, removeComment } from './requests';

export const MENTION_TYPE_KEYS = {
  MENTION_USER_LIST: 'MentionUserList',
  MENTION_BRAND_LIST: 'MentionBrandList',
} as const;

export const MENTION_TABS = [
  { key: MENTION_TYPE_KEYS.MENTION_USER_LIST, title: t('comments.tabs.people') },
  { key: MENTION_TYPE_KEYS.MENTION_BRAND_LIST, title: t('comments.tabs.brands') },
] as const;

type State = {
  /** The top-level comment that the next comment answers. */
  activeReplyToId: CommentId | null;
  /** One flag for all lists: the latest request for a page decides it. */
  isLoadingBackward: boolean;
};

const initialState: State = { activeReplyToId: null, isLoadingBackward: false };

const startPage = (_state: State, { payload }: FetchAction<{ backward?: boolean }>) => ({
  isLoadingBackward: !!payload?.data.backward,
});
const endPage = () => ({ isLoadingBackward: false });

/** What the open thread replies to, and on which side it loads more. */
export const comment = createLocalSlice('comment', {
  initialState,
  actions: {
    setActiveReplyToId: (_state, activeReplyToId: CommentId | null) => ({ activeReplyToId }),
    reset: () => initialState,
  },
  reactions: {
    [removeComment.types.FETCH]: ({ activeReplyToId }, { payload }: FetchAction<Removal>) =>
      payload?.data.commentId === activeReplyToId ? { activeReplyToId: null } : undefined,
    [postComments.types.FETCH_MORE]: startPage,
    [postComments.types.SET_MORE_DATA]: endPage,
    [postComments.types.SET_ERROR]: endPage,
    [commentReplies.types.FETCH_MORE]: startPage,
    [commentReplies.types.SET_MORE_DATA]: endPage,
    [commentReplies.types.SET_ERROR]: endPage,
  },
  selectors: {
    selectActiveReplyToId: ({ activeReplyToId }) => activeReplyToId,
    selectIsLoadingMoreBackward: ({ isLoadingBackward }) => isLoadingBackward,
  },
});
