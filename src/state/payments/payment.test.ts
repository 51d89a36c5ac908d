import { aCustomer } from '~/service/builders/aCustomer';
import { hold } from '~/test/hold';
import { eventually, startApp } from '~/test/startApp';
import { auth } from '../account/auth';
import { activeOrders } from '../orders/activeOrders';
import { cards, deleteCard, saveCard, setPrimaryCard } from './cards';
import { orderPrecalculation } from './orderPrecalculation';
import { payment } from './payment';
import { cartPaymentMethods, paymentMethods } from './paymentMethods';

const of = payment.selectors;

test('a chosen method counts only where it can be used, and reads as the card elsewhere', async () => {
  const signedInAs = aCustomer({ defaultPaymentMethodCode: 'klarna' });
  const { store, service } = await startApp({ signedInAs });
  const read = () =>
    [of.selectIsCC, of.selectIsKlarna, of.selectIsCCInCart, of.selectIsKlarnaInCart].map(select =>
      select(store.getState()),
    );
  expect(read()).toEqual([true, false, true, false]);

  store.dispatch(paymentMethods.creators.fetch());
  await eventually(() => expect(read()).toEqual([false, true, true, false]));
  service.answer('GET /api/sales/cart/payment-methods/v1', { data: [{ code: 'klarna' }] });
  store.dispatch(cartPaymentMethods.creators.fetch());
  await eventually(() => expect(read()).toEqual([false, true, false, true]));
  store.dispatch(orderPrecalculation.creators.setData({ discountPercent: 100 }));
  expect(read()).toEqual([false, true, true, false]);

  // A later answer about the customer does not undo this run's choice.
  store.dispatch(payment.creators.setPaymentMethod('cc-instant'));
  store.dispatch({ type: auth.types.SET_DATA, payload: { data: { user: signedInAs } } });
  expect(read()).toEqual([false, false, false, false]);
});

test.each([
  ['a newer request', orderPrecalculation.creators.fetch, 20],
  ['a cleared cart', orderPrecalculation.creators.reset, 0],
])('a slow price does not outlast %s', async (_, next, totalDue) => {
  const app = await startApp({ signedInAs: aCustomer() });
  const { store, service } = app;
  const PRICE = 'POST /api/shop/order/precalculation/v1';
  const release = hold(app, PRICE);
  store.dispatch(orderPrecalculation.creators.fetch());
  await eventually(() => expect(service.requestsTo(PRICE)).toHaveLength(1));
  service.answer(PRICE, { totalDue: 20 });
  store.dispatch(next());
  const read = () => orderPrecalculation.selectors.selectTotalDue(store.getState());
  await eventually(() => expect(read()).toBe(totalDue));

  release({ totalDue: 10 });
  await new Promise(onSuccess => store.dispatch(cards.creators.fetch({ onSuccess })));
  expect(read()).toBe(totalDue);
});

const CARDS = 'GET /api/v2/payment-source';
const cardsWith = (defaultId: string, ids = ['c1', 'c2']) => ({
  data: ids.map(_id => ({ _id, isDefault: _id === defaultId })),
});

test.each([
  ['a newer request', () => cards.creators.fetch(), cardsWith('c2')],
  [
    'a new default',
    () => setPrimaryCard.creators.fetch({ data: { source: 'c2' } }),
    cardsWith('c2'),
  ],
  ['a deletion', () => deleteCard.creators.fetch({ data: 'c2' }), cardsWith('c1', ['c1'])],
])('a slow list of cards does not undo %s', async (_, change, after) => {
  const app = await startApp({ signedInAs: aCustomer() });
  const { store, service } = app;
  service.answer('PUT /api/v2/payment-source', {});
  const release = hold(app, CARDS);
  store.dispatch(cards.creators.fetch());
  await eventually(() => expect(service.requestsTo(CARDS)).toHaveLength(1));
  service.answer(CARDS, after);
  store.dispatch(change());
  const read = () => cards.selectors.selectCards(store.getState());
  release(cardsWith('c1'));
  await eventually(() => expect(read()).toMatchObject(after.data));
  await new Promise(onSuccess => store.dispatch(activeOrders.creators.fetch({ onSuccess })));
  expect(read()).toMatchObject(after.data);
});

test('misshapen cards are left out or read as far as they go', async () => {
  const { store, service } = await startApp({ signedInAs: aCustomer() });
  service.answer('GET /api/v2/payment-source', {
    data: [null, {}, { _id: 'c1', brand: 'constructor', last4: {}, expMonth: 3, expYear: 2027 }],
  });
  store.dispatch(cards.creators.fetch());
  await eventually(() => expect(cards.selectors.selectCardsIds(store.getState())).toEqual(['c1']));
  const state = store.getState();
  expect(cards.selectors.selectHiddenCardNo(state, 'c1')).toBe('');
  expect(cards.selectors.selectCardGradientProps(state, 'c1').colors).toEqual([
    '#303030',
    '#303030',
  ]);
  expect(cards.selectors.selectInitialValues(state, 'c1').expiration).toBe('03/27');
});

test('a card that did not arrive is sent again, though another has just been added', async () => {
  const { store, service } = await startApp({ signedInAs: aCustomer() });
  store.dispatch(cards.creators.fetch());
  await eventually(() => expect(cards.selectors.selectIsUnfetched(store.getState())).toBe(false));
  service.answer('POST /api/v2/payment-source', ({ body }: { body: unknown }) =>
    JSON.stringify(body).includes('2222') &&
    service.requestsTo('POST /api/v2/payment-source').length === 2
      ? { connection: 'lost' }
      : undefined,
  );
  for (const last4 of ['1111', '2222']) {
    const data = { cardToken: `tok_visa_${last4}_6_40`, postalCode: '10001' };
    store.dispatch(saveCard.creators.fetch({ data }));
  }
  await eventually(() =>
    expect(cards.selectors.selectCards(store.getState()).map(({ last4 }) => last4)).toEqual([
      '1111',
      '2222',
    ]),
  );
});
