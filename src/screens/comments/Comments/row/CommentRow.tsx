import { memo } from 'react';
import type { CommentId } from '@/api/records/comments';
import {
  useNavigateAfterGoBack,
  useNavigationParam,
  useRabbitHoleKey,
} from '@/hooks/core/navigation';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { comment } from '@/state/comments/comment';
import { comments } from '@/state/comments/comments';
import { TAG_DATA_TYPES } from '@/state/comments/constants';
import { commentLike, commentUnlike } from '@/state/comments/requests';
import { post } from '@/state/posts/post';
import type { OnAddMention } from '../composer/hooks';
import { usePostId } from '../openThread';
import type { TagNode } from './CommentBodyText';
import { CommentRowView } from './CommentRowView';
import { useOnCommentLongPress } from './useOnCommentLongPress';

const { selectors } = comments;

/** Closes the sheet for a profile or a brand, whose way back leads to this comment again. */
const useOpenPages = (commentId: CommentId, authorId: string | undefined) => {
  const navigate = useNavigateAfterGoBack();
  const key = useRabbitHoleKey();
  const goBackCommentData = { commentId, postId: usePostId() };
  const { COMMENTS, ITEM } = TRACKING_CONTEXT;
  return {
    onAvatarPress: () => {
      if (authorId) {
        const params = { userId: authorId, goBackCommentData, context: ITEM, origin: COMMENTS };
        navigate({ routeName: 'UserProfile', key, params });
      }
    },
    onTagPress: ({ id, dataType }: TagNode) => {
      const params = { context: COMMENTS, goBackCommentData };
      if (dataType === TAG_DATA_TYPES.user) {
        navigate({ routeName: 'UserProfile', key: id, params: { userId: id, ...params } });
      } else if (dataType === TAG_DATA_TYPES.brand) {
        navigate({ routeName: 'Brand', key: id, params: { brandId: id, ...params } });
      }
    },
  };
};

type Props = {
  commentId: CommentId;
  /** Only for replies: who answers one writes to its parent, and mentions the reply's author. */
  onAddMention?: OnAddMention;
};

function Row({ commentId, onAddMention }: Props) {
  const postId = usePostId();
  const isFromNotification = useNavigationParam('Comments', 'isFromNotification', false);
  const isMentioned = useAppSelector(
    state => post.selectors.selectMentionedComment(state, postId) === commentId,
  );
  const authorId = useSelectorFor(selectors.selectCommentAuthorId, commentId);
  const authorName = useSelectorFor(selectors.selectAuthorDisplayName, commentId) ?? '';
  const parentId = useSelectorFor(selectors.selectReplyTo, commentId);
  const isMine = useSelectorFor(selectors.selectIsMyComment, commentId);
  const isLikedByMe = useSelectorFor(selectors.selectIsLikedByMe, commentId);
  const [setActiveReplyToId, like, unlike] = useActions([
    comment.creators.setActiveReplyToId,
    commentLike.creators.fetch,
    commentUnlike.creators.fetch,
  ]);

  const reply = () => {
    if (parentId && authorId && !isMine) {
      onAddMention?.({ id: authorId, name: authorName, dataType: TAG_DATA_TYPES.user });
    }
    setActiveReplyToId(parentId || commentId);
  };
  return (
    <CommentRowView
      authorName={authorName}
      picture={useSelectorFor(selectors.selectImage, commentId)}
      blurHash={useSelectorFor(selectors.selectBlurHash, commentId)}
      isVerifiedBuyer={useSelectorFor(selectors.selectIsVerifiedBuyer, commentId)}
      body={useSelectorFor(selectors.selectParsedBody, commentId)}
      createdAtText={useSelectorFor(selectors.selectCreatedAtText, commentId)}
      likesCount={useSelectorFor(selectors.selectLikesCount, commentId)}
      isLikedByMe={isLikedByMe}
      isHighlighted={isFromNotification === true && isMentioned}
      onReply={reply}
      onLike={() => (isLikedByMe ? unlike : like)({ data: { commentId } })}
      onLongPress={useOnCommentLongPress(commentId)}
      {...useOpenPages(commentId, authorId)}
    />
  );
}

export const CommentRow = memo(Row);
