import { useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ChatMessageRecord } from '@/api/records/messages';
import { useAppReopened } from '@/hooks/core/appState';
import { useMountEffect, useOnChange, useUnmountEffect } from '@/hooks/core/lifecycle';
import { useSend } from '@/hooks/core/send';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { chat } from '@/state/messages/chat';
import { List, type ListEntry, type ListHandle } from '@/ui/List/List';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { ChatDaySeparator } from './ChatDaySeparator';
import { ChatPlaceholders } from './ChatPlaceholders';
import { MessageBubble } from './MessageBubble';
import { useMarkRead } from './useMarkRead';

type Row = { key: string } & ({ message: ChatMessageRecord } | { title: string });
type Days = ReturnType<typeof chat.selectors.selectMessagesSectionsGroupedByDay>;

/**
 * From the bottom up, so a day's title follows its messages. Messages have no ids, and the list keeps
 * its place by keys that stay the same when others are added.
 */
const toRows = (days: Days) => {
  const seen = new Map<string, number>();
  const keyOf = ({ createdAt }: ChatMessageRecord) => {
    const repeats = seen.get(createdAt) ?? 0;
    seen.set(createdAt, repeats + 1);
    return `${createdAt} ${repeats}`;
  };
  return days.flatMap(({ title, data }): Row[] => {
    const rows = data.map(message => ({ key: keyOf(message), message }));
    // An older page moves the title up. Under its old key the list would follow it there.
    return [...rows, { key: `above ${rows.at(-1)?.key}`, title }];
  });
};

const getKey = ({ key }: Row) => key;
const renderRow = ({ item }: ListEntry<Row>) =>
  'message' in item ? (
    <MessageBubble item={item.message} />
  ) : (
    <ChatDaySeparator title={item.title} />
  );

const { selectors } = chat;

/** Fetches the chat and marks it read, and pages back as the customer scrolls up. */
export function MessagesList() {
  const showLoader = useAppSelector(selectors.selectShowLoader);
  const isLoading = useAppSelector(selectors.selectLoading);
  const isLast = useAppSelector(selectors.selectIsLast) === true;
  // NaN in an empty chat, which `===` would take for a change each time.
  const last = useAppSelector(selectors.selectLastMessageTimestamp, Object.is);
  const days = useAppSelector(selectors.selectMessagesSectionsGroupedByDay);
  const rows = useMemo(() => toRows(days), [days]);
  const [fetch, fetchMore] = useActions([chat.creators.fetch, chat.creators.fetchMore]);

  const markRead = useMarkRead();
  const fetchToRead = useSend(chat.creators.fetch);
  useMountEffect(() => {
    // Who has left before it came has not read it.
    void fetchToRead().then(({ kind }) => kind === 'done' && markRead());
  });
  useUnmountEffect(markRead);
  useAppReopened(() => {
    fetch();
    markRead();
  });

  const fetchOlder = useDebounceCallback(() => {
    if (!isLoading && last && !isLast) {
      fetchMore({ data: { last } });
    }
  }, [isLoading, last, isLast]);

  // The list follows new messages only near its bottom, but the customer wants to see their own.
  const list = useRef<ListHandle>(null);
  const newest = days[0]?.data[0];
  useOnChange(newest?.createdAt, previous => {
    if (previous && newest?.fromCustomer) {
      list.current?.scrollToStart();
    }
  });

  return (
    <ShimmerLoader isLoading={showLoader} style={[styles.loader, showLoader && styles.waiting]}>
      <ChatPlaceholders>
        <List
          ref={list}
          inverted
          data={rows}
          keyExtractor={getKey}
          renderItem={renderRow}
          sideInset={20}
          isLoadingMore={isLoading && !isLast}
          onEndReached={fetchOlder}
          contentContainerStyle={styles.content}
        />
      </ChatPlaceholders>
    </ShimmerLoader>
  );
}

const styles = StyleSheet.create({
  loader: { flex: 1, alignItems: 'stretch', overflow: 'hidden' },
  waiting: { paddingTop: 16 },
  content: { paddingBottom: 20 },
});
