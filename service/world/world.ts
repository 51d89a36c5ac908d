import type { ProductRecord } from '@/api/records/catalogue';
import type { PostRecord } from '@/api/records/posts';
import type { UserRecord } from '@/api/records/social';
import { aCustomer } from '../builders/aCustomer';
import type { PersonRecord } from '../builders/aPerson';
import type { LookRecord } from '../builders/aPost';
import type { ShowRecord } from '../builders/aShow';
import { type Account, type Accounts, createAccounts } from './accounts';
import { type Cart, createCart } from './cart';
import { type Clock, createClock } from './clock';
import { type Comments, createComments } from './comments/comments';
import { seedComments } from './comments/seed';
import { createPurse, type Purse } from './credits/earnings';
import type { Lead } from './credits/postStats';
import { seedEarnings } from './credits/seed';
import { createFeed, type Feed } from './feed';
import { createLive, type Live } from './live/live';
import { seedShows } from './live/seed';
import { describeHost } from './live/shows';
import { createLooks, createPeople } from './looks';
import { type Chats, createChats } from './messages/chats';
import { createNotifications, type Notifications } from './messages/notifications';
import { seedMessages } from './messages/seed';
import { type Box, showBoxOf } from './orders/boxes';
import { createLedger, type Ledger } from './orders/ledger';
import type { Order } from './orders/order';
import { createOrders, type Orders } from './orders/orders';
import { createReturns, type Returns } from './orders/returns';
import { createBoxes, seedOrders } from './orders/seed';
import { createOutbox, type Outbox } from './outbox';
import { annsAddresses, seedCards } from './payments/seed';
import { createWallets, type Wallets } from './payments/wallets';
import { perCustomer } from './perCustomer';
import { createShop, type Shop } from './shop';
import { createSocial, type Social, showBeautyOf, showFollowOf } from './social/follows';
import { seedSocial } from './social/seed';
import { createUploads, type Uploads } from './uploads';
import { createVotes, type Votes } from './votes';

/** Everything that the local service knows. It lives as long as the service. */
export type World = {
  accounts: Accounts;
  /** Those who post looks. They can't sign in here. */
  people: PersonRecord[];
  shop: Shop;
  /** In feed order. */
  looks: LookRecord[];
  /** Uploaded videos whose review is not published yet. */
  drafts: LookRecord[];
  /** Live shows: posts of their own kind. */
  shows: ShowRecord[];
  live: Live;
  votes: Votes;
  /** What customers put into their carts from looks. */
  leads: Lead[];
  /** A creator's past earnings, payouts and payout account. */
  purse: (account: Account) => Purse;
  feed: Feed;
  comments: Comments;
  social: Social;
  /** The ids of the brands that a customer follows. */
  followedBrands: (account: Account) => Set<string>;
  cart: (account: Account) => Cart;
  /** The ids of the customers who may place an ambassador's order. */
  ambassadors: Set<string>;
  clock: Clock;
  ledger: Ledger;
  orders: Orders;
  returns: Returns;
  wallets: Wallets;
  /** The orders that are paid on the phone, by the secret of their payment intent. */
  intents: Map<string, Order>;
  /** What creators offer as a whole. */
  boxes: Box[];
  chats: Chats;
  notifications: Notifications;
  /** The codes that a customer has redeemed. */
  giftCards: (account: Account) => Set<string>;
  /** The ids of the answers that a customer gave, by question. */
  quizAnswers: (account: Account) => Map<string, string[]>;
  /** How often a product, brand or collection was shown, by its id. */
  timesSeen: Map<string, number>;
  outbox: Outbox;
  uploads: Uploads;
};

export const createWorld = (): World => {
  const people = createPeople();
  const accounts = createAccounts();
  accounts.add(
    aCustomer({
      _id: 'ann',
      email: 'ann@mivo.test',
      username: 'ann',
      name: 'Ann',
      ...{ surname: 'Marlowe', gender: 'female', phoneNumber: '+15125550142', phoneVerified: true },
      residences: annsAddresses(),
      clothingSizes: [
        { name: 'shirtSize', value: ['M'] },
        { name: 'jeansSize', value: ['28'] },
        { name: 'shoesSize', value: ['8'] },
      ],
      assignedStylist: people[0]?._id,
      totalCredits: 3,
      votesCredit: 3,
    }),
  );
  accounts.add(
    aCustomer({
      _id: 'cleo',
      email: 'cleo@mivo.test',
      username: 'cleo',
      name: 'Cleo',
      gender: 'female',
      picture: '/media/looks/zola-golden-roof',
      assignedStylist: people[0]?._id,
      streamingEnabled: true,
      isCreator: true,
      serverSetup: { isCreatorDashboardEnabled: true },
    }),
  );
  const shop = createShop();
  const clock = createClock();
  const ledger = createLedger();
  const orders = createOrders(clock, ledger);
  const world: World = {
    accounts,
    people,
    shop,
    looks: createLooks(people, shop),
    drafts: [],
    shows: [],
    live: createLive(),
    votes: createVotes(),
    leads: [],
    purse: perCustomer(createPurse),
    feed: createFeed(),
    comments: createComments(),
    social: createSocial(),
    followedBrands: perCustomer(() => new Set()),
    cart: perCustomer(createCart),
    ambassadors: new Set(['cleo']),
    clock,
    ledger,
    orders,
    wallets: createWallets(orders, ledger),
    intents: new Map(),
    returns: createReturns(clock),
    boxes: createBoxes(clock.now()),
    chats: createChats(clock),
    notifications: createNotifications(),
    giftCards: perCustomer(() => new Set()),
    quizAnswers: perCustomer(() => new Map()),
    timesSeen: new Map(),
    outbox: createOutbox(),
    uploads: createUploads(),
  };
  seedOrders(world);
  seedSocial(world);
  seedComments(world, listPeople(world));
  seedCards(world);
  seedShows(world, listPeople(world));
  seedMessages(world, listPeople(world));
  seedEarnings(world, listPeople(world));
  return world;
};

export const findLook = ({ looks }: World, id: string) => looks.find(({ _id }) => _id === id);

/** A product as this customer sees it: with what they have of it in the cart. */
export const showProduct = <Product extends ProductRecord>(
  { cart }: World,
  account: Account | null,
  product: Product,
): Product => {
  const line = account && cart(account).lines.get(product._id ?? '');
  return line ? { ...product, quantity: line.quantity, wish: line.isWish } : product;
};

/** A look as this customer sees it: with their own vote, and whether they follow its author. */
export const showLook = (world: World, account: Account | null, look: LookRecord): PostRecord => {
  const vote = account && world.votes.of(account).get(look._id);
  return {
    ...look,
    user: look.user && { ...look.user, ...showFollowOf(world, account, look.user._id ?? '') },
    item: look.item && showProduct(world, account, look.item),
    ...(vote && vote !== 'skipped' && { myVote: vote }),
  };
};

/** What a customer's record says to others. */
const toPerson = ({ user }: Account): PersonRecord => {
  const { _id, username, name, surname, picture, blurHash, gender, isPublic } = user;
  const { followers, following, totalVotes, bioDescription, shareLink, social } = user;
  return {
    ...{ _id, username, name, surname, picture, blurHash, gender, isPublic },
    ...{ followers, following, totalVotes, shareLink, social },
    bioDescription: bioDescription ?? '',
  };
};

/** Everybody, customers included. */
export const listPeople = ({ people, accounts, social }: World): PersonRecord[] => [
  ...people,
  ...accounts.all.map(toPerson),
  ...social.crowd,
];

/** A person as this customer sees them. */
export const showPerson = (
  world: World,
  account: Account | null,
  person: PersonRecord,
): UserRecord => ({
  ...person,
  ...describeHost(world, person._id),
  ...showBoxOf(world, account, person._id),
  ...showFollowOf(world, account, person._id),
  ...showBeautyOf(world, account, person._id),
});
