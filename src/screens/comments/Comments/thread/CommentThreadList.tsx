import { memo, useEffect, useRef } from 'react';
import type { CommentId } from '@/api/records/comments';
import type { PostId } from '@/api/records/posts';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { commentReplies } from '@/state/comments/commentReplies';
import { commentSiblings } from '@/state/comments/commentSiblings';
import { postComments, type ThreadItem } from '@/state/comments/postComments';
import { post } from '@/state/posts/post';
import type { ListHandle } from '@/ui/List/List';
import type { OnAddMention } from '../composer/hooks';
import { usePostId, useResetHighlight } from '../openThread';
import { useIosLayoutAnimation } from '../useIosLayoutAnimation';
import { CommentListView } from './CommentListView';

/** Fills the lists with what stands around the notification's comment, once that has come. */
const useNotificationWindow = (postId: PostId, commentId: CommentId | null | undefined) => {
  const { selectors } = commentSiblings;
  const getState = useGetState();
  const [syncComments, syncReplies] = useActions([
    postComments.creators.syncSiblingsComments,
    commentReplies.creators.syncRepliesComments,
  ]);
  // A first page that is still on its way would replace them.
  const isReady = useAppSelector(state => {
    const { selectItemLoading, selectItemLoadingMore } = postComments.selectors;
    const isFirstPageComing =
      selectItemLoading(state, postId) && !selectItemLoadingMore(state, postId);
    return selectors.selectIsLoaded(state, commentId) && !isFirstPageComing;
  });
  const sync = useEvent(() => {
    const state = getState();
    syncComments({
      parentId: postId,
      data: {
        data: selectors.selectCombinedCommentsItems(state, commentId),
        ...selectors.selectIsLast(state, commentId),
      },
    });
    const parentId = selectors.selectParent(state, commentId);
    if (parentId) {
      syncReplies({
        parentId,
        data: {
          data: selectors.selectCombinedSiblingsItems(state, commentId),
          ...selectors.selectSiblingsIsLast(state, commentId),
        },
      });
    }
  });
  useEffect(() => {
    if (isReady) {
      sync();
    }
  }, [isReady, commentId]);
};

/** Milliseconds. For 100 after its first layout FlashList keeps returning to the bottom. */
const SCROLL_DELAY = 200;

const useScrollToTarget = (items: readonly ThreadItem[], target: CommentId | null | undefined) => {
  const list = useRef<ListHandle>(null);
  useEffect(() => {
    const index = items.findIndex(({ id }) => id === target);
    if (index < 0) {
      return undefined;
    }
    const timer = setTimeout(
      () => list.current?.scrollToIndex({ index, viewPosition: 0.5 }),
      SCROLL_DELAY,
    );
    return () => clearTimeout(timer);
  }, [items, target]);
  return list;
};

function Thread({ onAddMention }: { onAddMention: OnAddMention }) {
  const postId = usePostId();
  const isFromNotification = useNavigationParam('Comments', 'isFromNotification');
  const isFromGoBack = useNavigationParam('Comments', 'isFromGoBack');
  const items = useSelectorFor(postComments.selectors.selectMergedItems, postId);
  const mentioned = useSelectorFor(post.selectors.selectMentionedComment, postId);
  const created = useSelectorFor(post.selectors.selectMostRecentComment, postId);
  const isLoading = useAppSelector(
    state =>
      // Under a look without comments there is most likely nothing to wait for.
      (postComments.selectors.selectNegativeItemLoading(state, postId) &&
        post.selectors.selectCommentsCount(state, postId) > 0) ||
      commentSiblings.selectors.selectNegativeItemLoading(state, mentioned),
  );

  useNotificationWindow(postId, isFromNotification ? mentioned : null);
  const listRef = useScrollToTarget(
    items,
    created ?? (isFromNotification || isFromGoBack ? mentioned : null),
  );
  useIosLayoutAnimation(useSelectorFor(postComments.selectors.selectCount, postId));
  useUnmountEffect(useResetHighlight());
  return (
    <CommentListView
      items={items}
      isLoading={isLoading && items.length === 0}
      listRef={listRef}
      onAddMention={onAddMention}
    />
  );
}

/** Not drawn again while the customer types. */
export const CommentThreadList = memo(Thread);
