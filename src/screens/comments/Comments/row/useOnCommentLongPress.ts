import { Keyboard } from 'react-native';
import type { CommentId } from '@/api/records/comments';
import type { PostId } from '@/api/records/posts';
import { useActions, useGetState } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { showActionSheet } from '@/platform/actionSheet';
import { copyText } from '@/platform/clipboard';
import { commentReplies } from '@/state/comments/commentReplies';
import { comments } from '@/state/comments/comments';
import { postComments } from '@/state/comments/postComments';
import { commentReport, removeComment } from '@/state/comments/requests';
import { post } from '@/state/posts/post';
import { modal } from '@/state/shell/modal';
import { usePostId } from '../openThread';
import { fetchMoreComments, fetchMoreReplies } from '../thread/pages';

/** In a list of fewer comments, another one is fetched for each that is deleted. */
const FEW = 10;

const useFetchRepliesAfterDelete = (postId: PostId) => {
  const getState = useGetState();
  const [fetchReplies, fetchComments] = useActions([fetchMoreReplies, fetchMoreComments]);
  return (parentId: CommentId | undefined) => {
    const state = getState();
    const [{ selectors }, id, fetchMore] =
      parentId && commentReplies.selectors.selectCount(state, parentId) < FEW
        ? [commentReplies, parentId, fetchReplies]
        : [postComments, postId, fetchComments];
    const backward = selectors.selectCanLoadMoreBackward(state, id);
    if (
      selectors.selectCount(state, id) < FEW &&
      (backward || selectors.selectCanLoadMore(state, id))
    ) {
      fetchMore(state, id, { backward, limit: 1 });
    }
  };
};

type Choice = 'copy' | 'report' | 'remove' | 'cancel';

const getChoices = (isMyComment: boolean, isMyPostComment: boolean): Choice[] => {
  if (isMyComment) {
    return ['copy', 'remove', 'cancel'];
  }
  return isMyPostComment ? ['copy', 'report', 'remove', 'cancel'] : ['copy', 'report', 'cancel'];
};

/** Offers to copy, report or delete a comment. */
export const useOnCommentLongPress = (commentId: CommentId) => {
  const postId = usePostId();
  const getState = useGetState();
  const { show } = useNotification();
  const refill = useFetchRepliesAfterDelete(postId);
  const [remove, report, openModal] = useActions([
    removeComment.creators.fetch,
    commentReport.creators.fetch,
    modal.creators.open,
  ]);

  return () => {
    const { selectors } = comments;
    const state = getState();
    const replyTo = selectors.selectReplyTo(state, commentId) ?? undefined;
    const actions = {
      copy: () =>
        copyText(selectors.selectHumanizedBody(state, commentId) ?? '').catch(() =>
          show({ title: t('defaultError') }),
        ),
      report: () =>
        openModal({
          routeName: 'Report',
          params: {
            type: 'comment',
            postId,
            commentId,
            replyTo,
            dismissable: true,
            onSelect: reason => report({ data: { commentId, reason } }),
          },
        }),
      remove: () =>
        remove({
          data: {
            commentId,
            postId,
            replyTo,
            repliesCount: selectors.selectRepliesCount(state, commentId),
            mentionedComment: post.selectors.selectMentionedComment(state, postId),
          },
          onOutcome: ({ kind }) => kind === 'done' && refill(replyTo),
        }),
      cancel: () => undefined,
    };
    const choices = getChoices(
      selectors.selectIsMyComment(state, commentId),
      selectors.selectIsMyPostComment(state, commentId),
    );
    Keyboard.dismiss();
    showActionSheet(
      {
        options: choices.map(choice => t(`comments.${choice}`)),
        cancelButtonIndex: choices.indexOf('cancel'),
        ...(choices.includes('remove') && { destructiveButtonIndex: choices.indexOf('remove') }),
      },
      index => void actions[choices[index] ?? 'cancel'](),
    );
  };
};
