import { createSelector } from 'reselect';
import { fetchChatMessages } from '@/api/endpoints/messages';
import type { Page } from '@/api/records/common';
import type { ChatMessageRecord } from '@/api/records/messages';
import { t } from '@/i18n/t';
import { isToday, parseISO } from '@/utils/dates';
import { format } from '@/utils/dateTexts';
import { type AppState, makeApiDuck } from '../kit';

type ChatPage = Page<ChatMessageRecord> | undefined;

const readMessages = (page: ChatPage): readonly ChatMessageRecord[] => page?.data ?? [];

/** NaN without messages. */
const getOldestTime = (messages: readonly ChatMessageRecord[]) =>
  parseISO(messages.at(-1)?.createdAt ?? '').getTime();

/**
 * The chat is fetched again at each new message and after each gap in the connection. The older
 * messages stay for whoever is reading them, unless some are missing between them and the new page.
 */
const keepOlder = (page: NonNullable<ChatPage>, held: NonNullable<ChatPage>) => {
  const oldest = getOldestTime(page.data);
  const older = held.data.filter(({ createdAt }) => parseISO(createdAt).getTime() < oldest);
  const joinsOn = older.length < held.data.length;
  return joinsOn && older.length > 0 ? { ...held, data: [...page.data, ...older] } : page;
};

const duck = makeApiDuck('chat', {
  endpoint: fetchChatMessages,
  fetchMoreEndpoint: fetchChatMessages,
  joinFirstPage: keepOlder,
  // An older page that was asked for before a refetch may not join on to the messages it brought, and
  // would leave a hole in the conversation that nothing fills.
  getFollowsOn: (request, held) => request?.last === getOldestTime(readMessages(held)),
});

const selectMessages = createSelector(duck.selectors.selectData, readMessages);

const groupByDay = (messages: readonly ChatMessageRecord[]) => {
  const days = new Map<string, { key: string; title: string; data: ChatMessageRecord[] }>();
  for (const message of messages) {
    const { createdAt } = message;
    const key = format(createdAt, 'yyyy-LL-dd');
    const day = days.get(key) ?? {
      key,
      title: isToday(createdAt) ? t('chat.today') : format(createdAt, 'LLL d'),
      data: [],
    };
    day.data.push(message);
    days.set(key, day);
  }
  return [...days.values()].sort((a, b) => (a.key < b.key ? 1 : -1));
};

/** The customer's conversation with their stylist, the newest message first. */
export const chat = {
  ...duck,
  selectors: {
    ...duck.selectors,
    selectMessages,
    selectShowLoader: (state: AppState) =>
      (duck.selectors.selectLoading(state) && selectMessages(state).length === 0) ||
      duck.selectors.selectHasFailedToLoad(state),
    selectIsLast: (state: AppState) => duck.selectors.selectData(state)?.isLast,
    /** The server is asked for messages older than this. */
    selectLastMessageTimestamp: createSelector(selectMessages, getOldestTime),
    /** By the server's clock. 0 without messages. */
    selectNewestTime: (state: AppState) =>
      Date.parse(selectMessages(state)[0]?.createdAt ?? '') || 0,
    /** The newest day first. */
    selectMessagesSectionsGroupedByDay: createSelector(selectMessages, groupByDay),
  },
};
