import { auth } from '@/state/account/auth';
import { redeemGiftCard } from '@/state/credits/redeemGiftCard';
import { cards, deleteCard, saveCard, setPrimaryCard } from '@/state/payments/cards';
import { newOrder } from '@/state/payments/newOrder';
import { requestOrder } from '@/state/payments/requestOrder';
import { annsAddresses, giveCard, putInCart } from '../../service/world/payments/seed';
import { type Row, testInAllWeathers, type WeatherApp } from './weather';

const accountOf = ({ service }: WeatherApp) => {
  const account = service.world.accounts.findById('me');
  if (!account) {
    throw new Error('The service does not know the customer');
  }
  return account;
};

type Shown = { last4: string; isDefault?: boolean; postalCode?: string };
const show = (list: readonly Shown[]) =>
  list.map(
    ({ last4, isDefault, postalCode }) => `${last4} ${postalCode}${isDefault ? ' pays' : ''}`,
  );

const CARDS = '/api/v2/payment-source';
const wallet = {
  /** The last one pays. */
  prepare: app => {
    for (const last4 of ['1111', '2222', '4242']) {
      giveCard(app.service.world, accountOf(app), { id: `c${last4}`, last4 });
    }
  },
  read: [cards.creators.fetch()],
  readRoute: `GET ${CARDS}`,
  seen: state => show(cards.selectors.selectCards(state)),
  held: app => show(app.service.world.wallets.list(accountOf(app))),
} satisfies Partial<Row>;

const payWith = (source: string) => () => [setPrimaryCard.creators.fetch({ data: { source } })];
const remove = (id: string) => () => [deleteCard.creators.fetch({ data: id })];
const save = (last4: string) => () => [
  saveCard.creators.fetch({ data: { cardToken: `tok_visa_${last4}_6_40`, postalCode: '10001' } }),
];
const moveTo = (postalCode: string) => () => [
  saveCard.creators.fetch({ data: { cardId: 'c1111', postalCode } }),
];

const redeem = (code: string) => () => [redeemGiftCard.creators.fetch({ data: { code } })];

testInAllWeathers([
  {
    ...wallet,
    name: 'another card is to pay, and then a third',
    act: payWith('c1111'),
    route: `PUT ${CARDS}`,
    next: payWith('c2222'),
    expected: ['1111 78701 pays', '2222 78701', '4242 78701'],
    expectedNext: ['1111 78701', '2222 78701 pays', '4242 78701'],
  },
  {
    ...wallet,
    name: 'the card that pays is removed, and then the next one',
    act: remove('c4242'),
    route: `DELETE ${CARDS}/:id`,
    next: remove('c1111'),
    expected: ['1111 78701 pays', '2222 78701'],
    expectedNext: ['2222 78701 pays'],
  },
  {
    ...wallet,
    name: 'a card is added, and another',
    act: save('5555'),
    route: `POST ${CARDS}`,
    next: save('6666'),
    expected: ['1111 78701', '2222 78701', '4242 78701', '5555 10001 pays'],
    expectedNext: [...['1111 78701', '2222 78701', '4242 78701', '5555 10001'], '6666 10001 pays'],
  },
  {
    ...wallet,
    name: "a card's zip code is changed, and changed again",
    act: moveTo('10001'),
    route: `PUT ${CARDS}/:id`,
    next: moveTo('10002'),
    expected: ['1111 10001', '2222 78701', '4242 78701 pays'],
    expectedNext: ['1111 10002', '2222 78701', '4242 78701 pays'],
  },
  {
    name: 'a gift card is redeemed, and another',
    customer: { totalCredits: 7, credit: 5 },
    act: redeem('GIFT10'),
    route: 'POST /api/v2/gift/redeem/:code',
    isAskedOnce: true,
    next: redeem('GIFT25'),
    read: [auth.creators.fetch()],
    readRoute: 'GET /api/user/me/v2',
    seen: state => Number(auth.selectors.selectUserTotalCredits(state)),
    held: app => accountOf(app).user.totalCredits,
    expected: 17,
    expectedNext: 42,
  },
  {
    name: 'a cart is ordered',
    customer: { residences: annsAddresses() },
    prepare: app => {
      giveCard(app.service.world, accountOf(app));
      putInCart(app.service.world, accountOf(app));
    },
    act: () => [
      newOrder.creators.begin({ method: 'cc', itemIds: [], grandTotal: 0 }),
      requestOrder.creators.fetch({ data: { paymentMethodCode: 'cc' } }),
    ],
    route: 'POST /api/shop/order/v2',
    isAskedOnce: true,
    read: [cards.creators.fetch()],
    readRoute: `GET ${CARDS}`,
    held: app => app.service.world.orders.of(accountOf(app)).length,
    expected: 1,
  },
]);
