import { StyleSheet, View } from 'react-native';
import type { CommentId } from '@/api/records/comments';
import { useSelectorFor } from '@/hooks/core/store';
import { commentReplies } from '@/state/comments/commentReplies';
import type { OnAddMention } from '../composer/hooks';
import { INDENT } from '../layout';
import { CommentRow } from '../row/CommentRow';
import { useIosLayoutAnimation } from '../useIosLayoutAnimation';
import { RepliesLoadMore } from './LoadMore';

type Props = { parentId: CommentId; commentId: CommentId; onAddMention: OnAddMention };

export function ReplyRow({ parentId, commentId, onAddMention }: Props) {
  useIosLayoutAnimation(
    useSelectorFor(commentReplies.selectors.selectNegativeItemLoading, parentId),
  );
  return (
    <View style={styles.reply}>
      <RepliesLoadMore parentId={parentId} commentId={commentId} />
      <CommentRow commentId={commentId} onAddMention={onAddMention} />
      <RepliesLoadMore parentId={parentId} commentId={commentId} backward />
    </View>
  );
}

const styles = StyleSheet.create({ reply: { paddingLeft: INDENT } });
