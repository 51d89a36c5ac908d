/*
 * Checks what the selectors of orders, items, boxes and feedback make of received or stored
 * records. Two tests start the app and go the whole way from dispatch through the service's answer
 * to the store, one of them across a restart and a sign-out. The other two place records under a
 * slice's `mountPoint` by hand and call the selectors directly, as these need nothing but the
 * state.
 */
import type { CustomBoxRecord } from '@/api/records/orders';
import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';
import { SIGN_OUT } from '../kit';
import { feedback } from '../returns/feedback';
import { shareOrderDismissedList } from '../returns/shareOrderDismissedList';
import { closetItem } from './closetItem';
import { customBox } from './customBox';
import { order } from './order';

const SHIPPED = '2026-03-02T10:00:00Z';

type App = Awaited<ReturnType<typeof startApp>>;

/**
 * Answers one order request with `record`, whatever id is asked for, and resolves once the fetch
 * calls `onSuccess`. The request asks for 'any', so the order is filed under the record's own
 * `_id`.
 */
const receive = ({ service, store }: Pick<App, 'service' | 'store'>, record: object) => {
  service.answer('GET /shop/sales/user-orders/:id/v1', { body: record, times: 1 });
  return new Promise(onSuccess =>
    store.dispatch(order.creators.fetch({ data: { orderId: 'any' }, onSuccess })),
  );
};

test('an answer with fewer fields erases nothing, and a misshapen field reads as missing', async () => {
  const app = await startApp({ signedInAs: aCustomer() });
  // One of two units was kept, so `a` is expected among both the kept and the returned items. The
  // null entry has to vanish.
  const items = [{ id: 'a', itemId: 'size', quantity: 2, keptQuantity: 1 }, null];
  await receive(app, {
    _id: 'o1',
    state: 'withCustomer',
    items,
    timeline: { boxShipped: SHIPPED },
  });
  await receive(app, { _id: 'o2', state: 'inTransit', items });
  // This state counts as a pending payment but not as being with the customer, so `b` must be
  // absent from the items below.
  await receive(app, { _id: 'o3', state: 'returnConfirmedFailed', items: [{ id: 'b' }] });
  // Leaves out `state`, `items` and `timeline`, which must survive from the first answer. Of the
  // misshapen fields, `totalDays` falls back to 7 and the delivery date to undefined.
  await receive(app, {
    ...{ _id: 'o1', orderID: 1234, estimatedDeliveryDate: {}, pickupDate: null },
    checkoutDeadline: { daysLeft: -2, totalDays: 'many' },
  });

  const state = app.store.getState();
  const of = order.selectors;
  expect(of.selectBoxShipped(state, 'o1')).toBe(SHIPPED);
  expect([of.selectKeptItems(state, 'o1'), of.selectReturnedItems(state, 'o1')]).toEqual([
    ['a'],
    ['a'],
  ]);
  expect(
    [
      of.selectOrderMivoId,
      of.selectEstimatedDeliveryDate,
      of.selectPickUpDate,
      of.selectCheckoutDaysLeft,
      of.selectCheckoutTotalDays,
    ].map(select => select(state, 'o1')),
  ).toEqual(['1234', undefined, '', 0, 7]);
  // `o1` and `o2` hold the same item, which is listed once.
  expect([of.selectAllItemsWithMe(state), of.selectAllProductsWithMe(state)]).toEqual([
    ['a'],
    ['size'],
  ]);
  expect(of.selectHasAnyPendingPayment(state)).toBe(true);
});

test("an item's votes are weighed, and a special price of 0 is none", () => {
  const data = {
    both: {
      count: 10,
      likesPercentage: 80,
      videoCount: 30,
      videoLikesPercentage: 40,
      price: 20,
      specialPrice: 0,
    },
    video: {
      likesPercentage: 10,
      videoCount: 5,
      videoLikesPercentage: 70,
      price: 5,
      specialPrice: 4,
      quantity: 2,
    },
  };
  const state = { [closetItem.mountPoint]: { data } };
  const { selectLikesPercentage, selectTotalPriceByIds } = closetItem.selectors;
  const ids = ['both', 'video', 'unknown'];
  // `both` is (10 × 80 + 30 × 40) / 40 = 50. `video` has no photo votes, so its photo percentage
  // weighs nothing: 5 × 70 / 5 = 70. The unknown id gives 0 and not the NaN of 0 / 0.
  expect(ids.map(id => selectLikesPercentage(state, id))).toEqual([50, 70, 0]);
  // 1 × 20 + 2 × 4 = 28: the special price of 0 gives way to the price, and the unknown id adds
  // nothing.
  expect(selectTotalPriceByIds(state, ids)).toBe(28);
});

test('feedback outlives a restart but not a sign-out, which the dismissed prompts do', async () => {
  const app = await startApp({ signedInAs: aCustomer() });
  const { giveFeedback } = feedback.creators;
  app.store.dispatch(
    giveFeedback({ closetId: 'i1', feedback: { returned: true, keptQuantity: 0 } }),
  );
  // Merged into the first feedback on `i1`, whose `keptQuantity` of 0 is still expected below. The
  // null price drops out, but the empty comment stays.
  app.store.dispatch(
    giveFeedback({ closetId: 'i1', feedback: { style: 2, price: null, comment: '' } }),
  );
  app.store.dispatch(giveFeedback({ closetId: 'i3', feedback: { returned: false } }));
  app.store.dispatch(shareOrderDismissedList.creators.setModalSeen('o1'));

  const store = await app.restart();
  // The server's `keptQuantity` of 1 for `i1` contradicts the customer's 0, and the customer's is
  // expected to win. `i2` has no feedback and keeps the server's.
  const items = [{ id: 'i1', keptQuantity: 1 }, { id: 'i2', keptQuantity: 1 }, { id: 'i3' }];
  await receive({ ...app, store }, { _id: 'o1', items });
  const of = feedback.selectors;
  await eventually(() =>
    expect(of.selectFeedbackItems(store.getState(), 'o1')).toStrictEqual([
      { id: 'i1', style: 2, comment: '', keptQuantity: 0 },
      { id: 'i2', keptQuantity: 1 },
      { id: 'i3' },
    ]),
  );
  // `i3` was only marked as not returned. That makes it kept, yet it still counts as lacking
  // feedback.
  expect(of.selectProductsWithoutFeedback(store.getState(), 'o1')).toEqual(['i2', 'i3']);
  expect(of.selectKeptProductIds(store.getState(), 'o1')).toEqual(['i3']);
  expect(of.selectReturningCount(store.getState(), 'o1')).toBe(1);

  store.dispatch({ type: SIGN_OUT });
  expect(of.selectState(store.getState()).feedback).toEqual({});
  expect(shareOrderDismissedList.selectors.selectModalSeen(store.getState(), 'o1')).toBe(true);
});

/**
 * Both dates lie far from the present, so the outcome doesn't depend on the day the test runs.
 */
const LATER = '2999-01-01T00:00:00Z';
const EARLIER = '2001-01-01T00:00:00Z';

// Availability and message are read separately and may differ: with the status `available` and 0
// left, a box is available and still says `boxIsSoldOut`.
test.each<[Partial<CustomBoxRecord>, boolean, string[], unknown[]]>([
  [{ wasOrdered: true, quantity: 1, ordersCount: 1 }, false, ['boxOrdered'], []],
  [{ quantity: 10, ordersCount: 10, expiredAt: EARLIER }, false, ['boxIsSoldOut'], []],
  [{ quantity: 10, ordersCount: 11 }, false, ['boxIsSoldOut'], []],
  [{ quantity: 10, ordersCount: 10, status: 'available' }, true, ['boxIsSoldOut'], []],
  [{ quantity: 10, expiredAt: EARLIER }, true, ['boxExpired'], []],
  [{ quantity: 10 }, true, ['boxesLeft'], [10]],
  [{ quantity: 10, active: false }, false, ['boxesLeft'], [10]],
  [{ quantity: 10, ordersCount: 7, expiredAt: LATER }, true, ['boxesLeft', 'timeLeft'], [3, LATER]],
  [{ expiredAt: LATER }, false, ['timeLeft'], [LATER]],
  [{}, false, [], []],
])('an active box with %j: available %s, and says %j', (box, isAvailable, keys, values) => {
  // `active` comes before the spread so that a row can override it.
  const state = { [customBox.mountPoint]: { data: { b: { active: true, ...box } } } };
  expect(customBox.selectors.selectBoxAvailableWithFallback(state, 'b')).toBe(isAvailable);
  expect(customBox.selectors.selectBoxSnackBarMessage(state, 'b')).toEqual([
    keys.map(key => `customBox.${key}`),
    values,
  ]);
});
