/*
 * Gives one customer a past: a chat with the stylist, a look of their own, comments around it and
 * a long list of notifications. Everything is dated in hours before the clock's present. The look
 * is made first, since votes and comments refer to its id. Comments are stored as they are written
 * and also yield moments, which are merged with the fixed ones, sorted and passed to `notify` from
 * the oldest on. What counts as read is settled after that.
 */
import type { CommentBody } from '@/api/records/comments';
import type { ChatMessageRecord } from '@/api/records/messages';
import type { PersonRecord } from '../../builders/aPerson';
import { aPost, type LookRecord } from '../../builders/aPost';
import { clipOf } from '../../builders/clip';
import * as drawn from '../../media/manifest';
import type { Account } from '../accounts';
import { getDisplayName } from '../comments/comments';
import { listProducts } from '../shop';
import { askToFollow, findRecord } from '../social/follows';
import type { World } from '../world';
import { type Happening, notify } from './notifications';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/**
 * A plain string is short for a text message. Other kinds spell out their fields.
 */
type Line = string | Pick<ChatMessageRecord, 'content' | 'messageType' | 'metadata'>;

/**
 * The `messageType` given here replaces the "text" that `chats.add` fills in by default.
 */
const photoOf = (productId: string): Line => ({
  content: `/media/products/${productId}.webp`,
  messageType: 'photo',
  metadata: { width: 720, height: 720 },
});

/** The stylist begins each talk, and the two take turns. */
const TALKS: readonly [hoursAgo: number, lines: readonly Line[]][] = [
  [
    790,
    [
      'Welcome to Mivo! I’m Mira, your stylist. What do you reach for on an ordinary day?',
      'Jeans and a knit, nine days out of ten',
      'A good place to start. Straight or wide?',
      'Straight, I think. Wide ones swallow me',
      'Then try the Canal jeans. They sit high and end at the ankle.',
      'Do they stretch?',
      'Hardly, so take your usual size. With your measurements I can be sure: ostivan://body-measurements',
      'Done!',
      photoOf('harbour-stripe-knit'),
      'Oh, that one is coming home with me',
    ],
  ],
  [
    620,
    [
      'Your box has arrived, I see. How is it?',
      'The knit and the jeans are perfect. The bomber is too big in the shoulders',
      'It is cut wide. Send it back, and you won’t pay for it.',
      'Do I need to print anything?',
      'No, the label is in the box. There is more at mivo.test/help',
      'Dropped it off this morning',
    ],
  ],
  [
    26,
    [
      'Anything coming up that you need an outfit for?',
      'A garden wedding, actually. No idea what to wear',
      'Lovely! Day or evening?',
      'It starts at three and goes on late',
      'Then something light that still works after dark. Any colours you avoid?',
      'Yellow. And nothing too short',
      photoOf('isla-pleated-dress-green'),
      'That’s beautiful. Which shoes? There will be grass',
      'Flat sandals. Heels sink.',
      'Sold. I’ll order tomorrow',
    ],
  ],
  [1, ['I found a few more for the wedding. Have a look before you order: ostivan://shop']],
];

/** Fills two pages of a customer's chat. Only the stylist's last message is unread. */
const seedChat = ({ chats, clock }: World, account: Account) => {
  // The talks have to stand from the oldest to the newest. `chats.add` moves a message that is not
  // later than the latest one to a millisecond after it, so an older talk placed further down
  // would lose its dates.
  for (const [hoursAgo, lines] of TALKS) {
    const start = clock.now() - hoursAgo * HOUR;
    for (const [turn, line] of lines.entries()) {
      const message = typeof line === 'string' ? { content: line } : line;
      // The place in the talk decides who speaks: even turns are the stylist's, odd ones the
      // customer's. Putting in a single line swaps the speakers of all that follow. Lines are two
      // minutes apart, so the tenth comes 18 minutes after the first. `add` is used rather than
      // `receive`, which would set off an automatic answer.
      chats.add(account, { ...message, fromCustomer: turn % 2 === 1 }, start + turn * 2 * MINUTE);
    }
    // The last talk's value is the one that stays. It lies a millisecond before that talk begins,
    // because `countUnread` counts only what is later than `readAt`. Another stylist's line in the
    // last talk would be unread too.
    chats.of(account).readAt = start - 1;
  }
};

/** A look of the customer's own, for others to vote and comment on. */
const addOwnLook = (world: World, user: PersonRecord | undefined) => {
  // If this look is not among the drawings, the post is still made, but without a clip.
  const clip = drawn.looks.find(({ id }) => id === 'freya-errand-run');
  const look = aPost({
    _id: 'ann-look',
    ...(clip && clipOf(clip)),
    user,
    item: listProducts(world.shop).find(({ sizelessSku }) => sizelessSku === clip?.productIds[0]),
    ...{ recommendedCount: 4, disapprovedCount: 1, voted: 5, voteResult: 80 },
    createdAt: new Date(world.clock.now() - 200 * HOUR).toISOString(),
  });
  // From here on the look is found among all others, at the end of the list.
  world.looks.push(look);
  return look;
};

/**
 * In the order of `world.looks`, so callers that slice the result take the person's first looks
 * there.
 */
const listLookIds = ({ looks }: World, personId: string) =>
  looks.flatMap(({ _id, user }) => (user?._id === personId ? [_id] : []));

/**
 * The hours come first, as `seedMessages` sorts by them and turns them into the time of the
 * notification.
 */
type Moment = readonly [hoursAgo: number, happening: Happening];

/** Cleo comments on the customer's look, answers them under another, and names them there. */
const writeComments = (world: World, { user }: Account, ownLook: LookRecord): Moment[] => {
  // Without the commenter's account or a look to comment on, no comments are written, and the
  // other moments still go ahead.
  const { accounts, clock, comments, looks } = world;
  const cleo = accounts.find('cleo@mivo.test')?.user;
  const other = looks.filter(look => look.user?._id === 'freya').at(-1);
  if (!cleo || !other) {
    return [];
  }
  // Stores the comment and returns the moment that tells of it, both with the same age, so that
  // the notification's `commentId` leads to a comment that exists.
  const write = (
    hoursAgo: number,
    type: string,
    look: LookRecord,
    body: Omit<CommentBody, 'postId'>,
  ): Moment => {
    const { _id } = comments.add(
      look,
      comments.draft(cleo, look, body, clock.now() - hoursAgo * HOUR),
    );
    return [hoursAgo, { type, userId: cleo._id, postIds: [look._id], commentId: _id }];
  };
  const question = comments.draft(
    user,
    other,
    { commentBody: 'Does it crease?' },
    clock.now() - 31 * HOUR,
  );
  // The question is stored before the reply that names its id, and an hour older. It gets no
  // moment, since it is the customer's own doing.
  comments.add(other, question);
  const tags = [{ id: user._id, text: getDisplayName(user), type: 'user' as const }];
  return [
    write(30, 'newReplyForComment', other, { replyTo: question._id, commentBody: 'Hardly at all' }),
    write(7.2, 'userTaggedOnComment', other, { tags, commentBody: `@${user._id} this is so you` }),
    write(2, 'newCommentForPost', ownLook, { commentBody: 'Keep it!' }),
  ];
};

/**
 * The rows may stand in any order, as they are sorted later. Shows, people and looks are given by
 * id only, and nothing here checks that those ids exist.
 */
const listMoments = (world: World, ownLookId: string): Moment[] => {
  // The first follower is set aside for the newest row, 12 minutes old. Up to seven others follow
  // at 700, 640 and so on down to 340 hours ago.
  const [fan = '', ...fans] = world.social.followersOf('ann');
  // A notification is about one size, so this takes the first size of each product that is in
  // stock, or undefined if there is none.
  const [jeans, dress] = ['canal-straight-jeans', 'isla-pleated-dress'].map(
    sku => world.shop.products.find(({ sizelessSku, stock }) => sizelessSku === sku && stock)?._id,
  );
  // As many as the `voted` count of the customer's look. `notify` gathers their votes, 8 to 6
  // hours old, into one entry: it shows the last voter, with the other four in `otherIds`.
  const voters = ['tobin', 'elif', 'kiran', 'paloma', 'yuna'];
  // biome-ignore format: a table
  return [
    [800, { type: 'magicText', action: { title: 'Welcome! Votes earn you credits.' } }],
    ...fans.slice(0, 7).map((userId, place): Moment => [700 - place * 60, { type: 'follow', userId }]),
    [260, { type: 'magicAction', action: { title: 'Your credits are waiting', label: 'See credits', shareHash: 'my-credits' } }],
    [220, { type: 'justJoined', userId: 'faye-sutton' }],
    [170, { type: 'magicUser', userId: 'zola', action: { title: 'You may like Zola' } }],
    [120, { type: 'generic', userId: 'yuna', action: { name: 'Yuna Seo', title: 'Shop with your friends', label: 'Invite', shareHash: 'invite' } }],
    [96, { type: 'magicPost', userId: 'paloma', postIds: listLookIds(world, 'paloma').slice(0, 1), action: { title: 'Look of the week' } }],
    [72, { type: 'askOpinion', userId: 'elif' }],
    [50, { type: 'magicItem', productId: dress, action: { title: 'Picked for you' } }],
    [28, { type: 'invitedToFittingRoom', userId: 'freya', showId: 'zola-slow-weekend' }],
    [20, { type: 'magicStream', showId: 'yuna-coat-season', action: { title: 'Yuna goes live soon' } }],
    [9, { type: 'waitListedProductItemIsInStock', productId: jeans }],
    ...voters.map((userId, place): Moment => [8 - place / 2, { type: 'gaveVote', userId, postIds: [ownLookId] }]),
    [5, { type: 'streamIsLive', userId: 'mira', showId: 'mira-desk-to-dinner' }],
    [4, { type: 'uploadLooks', userId: 'yuna', postIds: listLookIds(world, 'yuna').slice(0, 3) }],
    [1, { type: 'chat', userId: 'mira' }],
    [0.2, { type: 'follow', userId: fan }],
  ];
};

/** Ann has two pages of chat, and every kind of notification. The latest three are unread. */
export const seedMessages = (world: World, everybody: readonly PersonRecord[]) => {
  const ann = world.accounts.find('ann@mivo.test');
  const asker = findRecord(world, 'tobin');
  if (!ann || !asker) {
    return;
  }
  seedChat(world, ann);
  const ownLook = addOwnLook(
    world,
    everybody.find(({ _id }) => _id === ann.user._id),
  );
  const moments = [...listMoments(world, ownLook._id), ...writeComments(world, ann, ownLook)];
  // Oldest first, because `notify` never dates an entry before the one on top. Begun with the
  // newest, all the rest would end up milliseconds after it.
  for (const [hoursAgo, happening] of moments.sort(([a], [b]) => b - a)) {
    notify(world, ann.user._id, happening, world.clock.now() - hoursAgo * HOUR);
  }
  askToFollow(world, asker, ann.user);
  // The list has the latest refreshed first, so skipping three leaves those unread. This has to
  // come after the last `notify`, which adds its entries unread and shifts the places.
  for (const notification of world.notifications.of(ann).slice(3)) {
    notification.read = true;
  }
};
