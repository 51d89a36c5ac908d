import { markMessagesAsRead } from '@/api/endpoints/messages';
import { defaultRetryStrategy, type Epic, makeApiDuck } from '../kit';
import { badge } from './badge';

const duck = makeApiDuck('markChatRead', {
  endpoint: markMessagesAsRead,
  changes: 'chatBadge',
  retryStrategy: defaultRetryStrategy,
});

/** Marks the stylist's messages read, up to a moment, and fetches the badge whatever the answer. */
export const markChatRead = {
  ...duck,
  epics: [
    ...duck.epics,
    ...[duck.types.SET_DATA, duck.types.SET_ERROR].map(
      (type): Epic => ({ type, run: (_, { dispatch }) => void dispatch(badge.creators.fetch()) }),
    ),
  ],
};
