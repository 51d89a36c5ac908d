import { clearTimeout, setTimeout } from 'node:timers';
import type { ChatMessageRecord } from '@/api/records/messages';
import type { Tell } from '../../sockets';
import type { Account } from '../accounts';
import type { Clock } from '../clock';
import { perCustomer } from '../perCustomer';

type Draft = Pick<ChatMessageRecord, 'content'> & Partial<ChatMessageRecord>;

/** The first row that fits a message is the stylist's answer. */
// biome-ignore format: a table
const ANSWERS: readonly [subject: RegExp, answer: string][] = [
  [/return|pick ?up|send .*back/i, 'Put what you don’t keep back in the box, and choose a pickup or a drop-off on your order. It’s free.'],
  [/size|fit|small|large|tight/i,  'Between two sizes, order both: you only pay for the one you keep. Your measurements help me too. ostivan://body-measurements'],
  [/credit|gift/i,                 'Credits come off your next box by themselves. ostivan://my-credits'],
  [/order|box|ship|deliver/i,      'A box ships within a day, and its timeline shows each step. Tell me if one looks wrong.'],
  [/thank/i,                       'My pleasure! Write any time.'],
  [/^(hi|hello|hey)\b/i,           'Hi! What are we dressing for?'],
];

const findAnswer = ({ messageType, content }: ChatMessageRecord) =>
  messageType === 'photo'
    ? 'Oh, I like that. Shall I look for something to go with it?'
    : (ANSWERS.find(([subject]) => subject.test(content))?.[1] ??
      'Got it! Have a look at what’s new, and send me what catches your eye. ostivan://shop');

/** What each customer and their stylist wrote to each other. */
export const createChats = (clock: Clock) => {
  const of = perCustomer(() => ({
    /** The latest first. */
    messages: [] as ChatMessageRecord[],
    /** The customer has read all up to this time. */
    readAt: 0,
  }));
  const waiting = new Map<Account, ReturnType<typeof setTimeout>>();

  /** Adds a message. No two have the same time, which is the cursor of the pages. */
  const add = (account: Account, draft: Draft, time = clock.now()) => {
    const { messages } = of(account);
    const latest = messages[0] ? Date.parse(messages[0].createdAt) : 0;
    const message: ChatMessageRecord = {
      fromCustomer: false,
      fromRole: draft.fromCustomer ? 'customer' : 'stylist',
      messageType: 'text',
      createdAt: new Date(Math.max(time, latest + 1)).toISOString(),
      ...draft,
    };
    messages.unshift(message);
    return message;
  };

  return {
    of,
    add,
    /** Milliseconds that the stylist takes to answer. */
    answerTime: 2500,
    /** Takes a customer's message, and has the stylist answer. Several in a row get one answer. */
    receive(account: Account, draft: Draft, tell: Tell) {
      const message = add(account, { ...draft, fromCustomer: true });
      tell('message', message, account);
      const answer = () => tell('message', add(account, { content: findAnswer(message) }), account);
      clearTimeout(waiting.get(account));
      waiting.set(account, setTimeout(answer, this.answerTime));
    },
    countUnread(account: Account) {
      const { messages, readAt } = of(account);
      return messages.filter(
        ({ fromCustomer, createdAt }) => !fromCustomer && Date.parse(createdAt) > readAt,
      ).length;
    },
    close: () => waiting.forEach(clearTimeout),
  };
};

export type Chats = ReturnType<typeof createChats>;
