import type { Page } from '@/api/records/common';
import type { ChatMessageRecord } from '@/api/records/messages';
import { type Action, createLocalSlice } from '../kit';
import { chat } from './chat';

type Sent = {
  text: string;
  /** The time of the newest message before it. */
  after: number;
  /** "doubtful": the server has not answered in time. "lost": it does not have the message. */
  fate: 'awaited' | 'doubtful' | 'lost';
};

type State = { sent: readonly Sent[] };

const getHasArrived = ({ text, after }: Sent, messages: readonly ChatMessageRecord[]) =>
  messages.some(
    ({ fromCustomer, content, createdAt }) =>
      fromCustomer && content.trim() === text.trim() && Date.parse(createdAt) > after,
  );

const decide = ({ sent }: State, from: Sent['fate'], fate: Sent['fate']): State => ({
  sent: sent.map(one => (one.fate === from ? { ...one, fate } : one)),
});

/**
 * What the customer has sent to the stylist and the chat has not shown yet. Without an answer it is lost
 * only once the chat has come without it, or can't be had, and not even then if it turns up there later.
 */
export const chatOutbox = createLocalSlice('chatOutbox', {
  initialState: { sent: [] } as State,
  actions: {
    /** Only one is awaited at a time: the server has answered those before. */
    add: ({ sent }, { text, after }: Pick<Sent, 'text' | 'after'>): State => ({
      sent: [...sent.filter(({ fate }) => fate !== 'awaited'), { text, after, fate: 'awaited' }],
    }),
    doubt: state => decide(state, 'awaited', 'doubtful'),
    refuse: state => decide(state, 'awaited', 'lost'),
    dropLost: ({ sent }): State => ({ sent: sent.filter(({ fate }) => fate !== 'lost') }),
  },
  reactions: {
    [chat.types.SET_ERROR]: state => decide(state, 'doubtful', 'lost'),
    [chat.types.SET_DATA]: ({ sent }, { payload }: Required<Action<Page<ChatMessageRecord>>>) =>
      decide({ sent: sent.filter(one => !getHasArrived(one, payload.data)) }, 'doubtful', 'lost'),
  },
  selectors: {
    selectLostText: ({ sent }) =>
      sent.flatMap(({ fate, text }) => (fate === 'lost' ? [text] : [])).join('\n'),
  },
});
