import { type Ref, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CommentId } from '@/api/records/comments';
import { useSelectorFor } from '@/hooks/core/store';
import { commentReplies } from '@/state/comments/commentReplies';
import { COMMENT_ITEM_TYPE } from '@/state/comments/constants';
import type { ThreadItem } from '@/state/comments/postComments';
import { List, type ListEntry, type ListHandle } from '@/ui/List/List';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { idKeyExtractor } from '@/utils/lists';
import type { OnAddMention } from '../composer/hooks';
import { AVATAR_SIZE, BODY_HEIGHT, INDENT } from '../layout';
import { CommentRow } from '../row/CommentRow';
import { useIosLayoutAnimation } from '../useIosLayoutAnimation';
import { CommentsLoadMore, RepliesLoadMore } from './LoadMore';

type ReplyProps = { parentId: CommentId; commentId: CommentId; onAddMention: OnAddMention };

function ReplyRow({ parentId, commentId, onAddMention }: ReplyProps) {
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

/** The list takes its height from its parent, which gives a short thread this much for each row. */
const ROOM_FOR_A_ROW = 120;

const CommentPlaceholder = () => (
  <View style={styles.placeholder}>
    <LoaderPlaceholder width={AVATAR_SIZE} height={AVATAR_SIZE} borderRadius={AVATAR_SIZE / 2} />
    <View style={styles.lines}>
      <View style={styles.names}>
        <LoaderPlaceholder width={72} height={10} borderRadius={5} marginBottom={8} />
        <LoaderPlaceholder width={40} height={10} borderRadius={5} marginBottom={8} />
      </View>
      <LoaderPlaceholder height={60} borderRadius={16} />
    </View>
  </View>
);

type Props = {
  items: readonly ThreadItem[];
  isLoading: boolean;
  listRef: Ref<ListHandle>;
  onAddMention: OnAddMention;
};

/** Draws the thread from the bottom up: its first item stands next to the field. */
export function CommentListView({ items, isLoading, listRef, onAddMention }: Props) {
  const renderItem = useCallback(
    ({ item }: ListEntry<ThreadItem>) =>
      item.type === COMMENT_ITEM_TYPE.REPLY ? (
        <ReplyRow parentId={item.commentId} commentId={item.id} onAddMention={onAddMention} />
      ) : (
        <CommentRow commentId={item.id} />
      ),
    [onAddMention],
  );
  const wanted = isLoading ? BODY_HEIGHT : items.length * ROOM_FOR_A_ROW;
  return (
    <View style={[styles.frame, { height: Math.min(wanted, BODY_HEIGHT) }]}>
      <List
        ref={listRef}
        inverted
        data={items}
        renderItem={renderItem}
        keyExtractor={idKeyExtractor}
        isLoading={isLoading}
        Placeholder={CommentPlaceholder}
        placeholderCount={4}
        ListHeaderComponent={<CommentsLoadMore backward />}
        ListFooterComponent={<CommentsLoadMore />}
        contentContainerStyle={styles.content}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  reply: { paddingLeft: INDENT },
  frame: { flexGrow: 1, flexShrink: 1 },
  content: { paddingTop: 3 },
  placeholder: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  lines: { flex: 1 },
  names: { flexDirection: 'row', gap: 8 },
});
