import type { PickupBody } from '@/api/records/orders';
import { auth } from '@/state/account/auth';
import type { Action, AppState } from '@/state/kit';
import { activeOrders } from '@/state/orders/activeOrders';
import { closetItem } from '@/state/orders/closetItem';
import { order } from '@/state/orders/order';
import { cancelOrder, collectPayment, setOrderCard } from '@/state/orders/requests';
import { feedback } from '@/state/returns/feedback';
import {
  orderKeepAll,
  pickupMissed,
  requestDropOff,
  requestPickUp,
  sendFeedback,
} from '@/state/returns/requests';
import { aProduct } from '../../service/builders/aProduct';
import { listDropOffPlaces } from '../../service/world/orders/dropOffPlaces';
import type { OrderStatus } from '../../service/world/orders/order';
import { giveCard } from '../../service/world/payments/seed';
import { type Row, testInAllWeathers, type WeatherApp } from './weather';

const EMAIL = 'box@mivo.test';
const ID = 'o1';
const DRESS = 'o1-item-1';
const SHIRT = 'o1-item-2';
const data = { orderId: ID };
const FETCH_ORDER = order.creators.fetch({ data });

const findBox = ({ service: { world } }: WeatherApp) => {
  const account = world.accounts.find(EMAIL);
  return account && world.orders.placed.find(placed => placed.account === account);
};

/** A dress and three shirts. */
const placeBox = (app: WeatherApp, state: OrderStatus) => {
  const { world } = app.service;
  const account = world.accounts.find(EMAIL);
  if (!account) {
    throw new Error('The customer has no account');
  }
  world.clock.stop();
  giveCard(world, account, { id: 'second' });
  const source = giveCard(world, account, { id: 'first' })._id;
  const lines = [
    { item: aProduct({ _id: 'dress', rrp: 80 }), quantity: 1 },
    { item: aProduct({ _id: 'shirt', rrp: 20 }), quantity: 3 },
  ];
  const box = world.orders.place(account, { id: ID, lines, source });
  if (state === 'OPSFailed') {
    world.ledger.declinedCards.add(source);
  }
  world.orders.skipTo(box, state);
  world.ledger.declinedCards.clear();
  return box;
};

const { selectKeptQuantity } = closetItem.selectors;
const of = order.selectors;

/** What the customer sees of the box, and whether it is among those under way. */
const seen = (state: AppState) => ({
  isActive: activeOrders.selectors.selectItems(state).includes(ID),
  state: of.selectState(state, ID),
  card: of.selectCardId(state, ID),
  kept: [DRESS, SHIRT].map(id => selectKeptQuantity(state, id)),
  style: feedback.selectors.selectFeedbackByProductId(state, ID, SHIRT).style ?? undefined,
  // The timeline shows one of them, whatever was booked before.
  ...(of.selectState(state, ID) === 'pendingDropOff'
    ? { day: '', place: of.selectDropOffName(state, ID) }
    : { day: of.selectPickUpDate(state, ID), place: undefined }),
});
const held = (app: WeatherApp) => {
  const box = findBox(app);
  const { lines = [], booking } = box ?? {};
  return {
    isActive: !!box && app.service.world.orders.activeOf(box.account).includes(box),
    state: box?.state,
    card: box?.source,
    kept: lines.map(({ keptQuantity = 0 }) => keptQuantity),
    style: lines[1]?.rating?.style,
    day: booking?.kind === 'pickup' ? booking.day : '',
    place: booking?.kind === 'dropOff' ? booking.place.address?.name : undefined,
  };
};

type Seen = ReturnType<typeof seen>;
const box = (state: string, fields: Partial<Seen> = {}): Seen => ({
  ...{ isActive: true, state, card: 'first', kept: [0, 0] },
  ...{ style: undefined, day: '', place: undefined },
  ...fields,
});

const base = (
  state: OrderStatus,
  prepare: (box: ReturnType<typeof placeBox>, app: WeatherApp) => void = () => {},
): Pick<Row, 'customer' | 'prepare' | 'read' | 'readRoute' | 'seen' | 'held'> => ({
  customer: { email: EMAIL },
  prepare: app => prepare(placeBox(app, state), app),
  // As each return to the app does, and the order's own screen.
  read: [activeOrders.creators.fetch(), FETCH_ORDER],
  readRoute: 'GET /shop/sales/user-orders/v1',
  seen,
  held,
});

const rate = (style: number) =>
  feedback.creators.giveFeedback({ closetId: SHIRT, feedback: { style } });
const keep = (dress: number, shirts: number, rating: object = {}) =>
  sendFeedback.creators.fetch({
    data: {
      ...data,
      data: {
        ...data,
        items: [
          { id: DRESS, keptQuantity: dress },
          { id: SHIRT, keptQuantity: shirts, ...rating },
        ],
      },
    },
  });

/** As the screens do: nobody decides on a box that is paid, or about to be. */
const whileOpen =
  (...actions: readonly Action[]) =>
  ({ store }: WeatherApp) => {
    const isPaying = orderKeepAll.selectors.selectLoading(store.getState());
    return of.selectIsWithCustomer(store.getState(), ID) && !isPaying ? actions : [];
  };

const address = { area: '9 Fir St', city: 'Bend' };
const pickUp = (pickupDate: string) => (): readonly Action[] => {
  const payload: PickupBody = { pickupAddress: address, pickupDate, pickupTime: '9to6' };
  return [requestPickUp.creators.fetch({ data: { ...data, payload } }), FETCH_ORDER];
};
const [location] = listDropOffPlaces();
const dropOff = () =>
  location ? [requestDropOff.creators.fetch({ data: { ...data, location } }), FETCH_ORDER] : [];

const PICKUP = 'PUT /api/order/:id/pickup-auto';
const returnDress = ({ lines: [dress, shirt] }: ReturnType<typeof placeBox>) => {
  Object.assign(dress ?? {}, { keptQuantity: 0 });
  Object.assign(shirt ?? {}, { keptQuantity: 3 });
};
const payWith = (source: string) => () => [
  setOrderCard.creators.fetch({ data: { ...data, source } }),
  FETCH_ORDER,
];

/** Rows of one box are mixed in the storm. */
const [delivered, partlyKept] = [base('withCustomer'), base('withCustomer', returnDress)];

testInAllWeathers([
  {
    ...delivered,
    name: 'a box is rated, and a quantity changed',
    act: whileOpen(rate(2), keep(0, 3, { style: 2 })),
    route: 'POST /api/sales/order-feedback/v2',
    next: whileOpen(keep(0, 1)),
    expected: box('withCustomer', { kept: [0, 3], style: 2 }),
    expectedNext: box('withCustomer', { kept: [0, 1], style: 2 }),
    kept: box('withCustomer', { style: 2 }),
  },
  {
    ...delivered,
    name: 'all of a box is kept',
    readRoute: 'GET /shop/sales/user-orders/:id/v1',
    act: () => [orderKeepAll.creators.fetch({ data }), FETCH_ORDER],
    route: 'PUT /api/order/:id/keep-all',
    isAskedOnce: true,
    expected: box('waitingForPayment', { kept: [1, 3] }),
  },
  {
    ...partlyKept,
    name: 'a pickup is booked, and the box dropped off instead',
    act: pickUp('2026-03-05'),
    route: PICKUP,
    next: dropOff,
    expected: box('pendingPickup', { kept: [0, 3], day: '2026-03-05' }),
    expectedNext: box('pendingDropOff', { kept: [0, 3], place: location?.address?.name }),
  },
  {
    ...partlyKept,
    name: 'a box is to be dropped off, and then picked up',
    act: dropOff,
    route: 'PUT /api/order/:id/drop-off',
    next: pickUp('2026-03-06'),
    expected: box('pendingDropOff', { kept: [0, 3], place: location?.address?.name }),
    expectedNext: box('pendingPickup', { kept: [0, 3], day: '2026-03-06' }),
  },
  {
    ...base('withCustomer', (order, { service: { world } }) => {
      returnDress(order);
      world.returns.book(order, { kind: 'pickup', address, day: '2026-03-05', time: '9to6' });
    }),
    name: 'a pickup that was missed is reported',
    act: () => [pickupMissed.creators.fetch({ data: ID }), FETCH_ORDER],
    route: 'POST /api/order/:id/pickup-missed',
    isAskedOnce: true,
    expected: box('pickupMissed', { kept: [0, 3], day: '2026-03-05' }),
  },
  {
    ...base('new'),
    customer: { email: EMAIL, totalCredits: 20 },
    name: 'an order is cancelled, and its credits are the customer’s again',
    act: () => [cancelOrder.creators.fetch({ data })],
    route: 'DELETE /api/order/:id/cancel',
    read: [activeOrders.creators.fetch(), auth.creators.fetch()],
    seen: state => ({
      isActive: seen(state).isActive,
      credits: Number(auth.selectors.selectUserTotalCredits(state)),
    }),
    held: app => ({
      isActive: held(app).isActive,
      credits: app.service.world.accounts.find(EMAIL)?.user.totalCredits,
    }),
    expected: { isActive: false, credits: 20 },
  },
  {
    ...base('OPSFailed'),
    name: 'a declined card is charged again',
    act: () => [
      collectPayment.creators.fetch({ data: { ...data, type: 'charge-auth' } }),
      FETCH_ORDER,
    ],
    route: 'PUT /api/order/:id/:charge',
    isAskedOnce: true,
    expected: box('readyToShip'),
  },
  {
    ...delivered,
    name: 'another card is to pay for an order, and then the first again',
    readRoute: 'GET /shop/sales/user-orders/:id/v1',
    act: payWith('second'),
    route: 'PUT /api/order/:id/edit-source',
    next: payWith('first'),
    expected: box('withCustomer', { card: 'second' }),
    expectedNext: box('withCustomer', { card: 'first' }),
  },
]);
