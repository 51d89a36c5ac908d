/*
 * Runs the active orders slice in a started app and reads the outcome back through selectors. The
 * first test lets two fetches overlap and releases their answers in either order, to settle which
 * count is stored. The second drops an order from the list and expects its record to be brought up
 * to date by a fetch of its own.
 */
import { aCustomer } from '~/service/builders/aCustomer';
import { hold } from '~/test/hold';
import { eventually, startApp } from '~/test/startApp';
import { activeOrders } from './activeOrders';
import { order } from './order';

const LIST = 'GET /shop/sales/user-orders/v1';
const listOf = (totalDocs: number) => ({ data: [], meta: { totalDocs } });

test.each([
  ['the older answer counts while the newer is out', [0, 1], [1, 2]],
  ['an overtaken answer calls back, and is not stored', [1, 0], [2, 2]],
])('%s', async (_, arrivals, counts) => {
  const app = await startApp({ signedInAs: aCustomer() });
  const { store, service } = app;
  const requests = [];
  for (const count of [1, 2]) {
    const release = hold(app, LIST);
    const end = new Promise(onSuccess =>
      store.dispatch(activeOrders.creators.fetch({ onSuccess })),
    );
    // The first request must be out before the second is held and dispatched, or `requests[0]`
    // would not surely be the older one.
    await eventually(() => expect(service.requestsTo(LIST)).toHaveLength(count));
    requests.push(() => {
      release(listOf(count));
      return end;
    });
  }
  const seen = [];
  for (const index of arrivals) {
    await requests[index]?.();
    seen.push(activeOrders.selectors.selectTotalDocs(store.getState()));
  }
  expect(seen).toEqual(counts);
  expect(activeOrders.selectors.selectLoading(store.getState())).toBe(false);
});

test('an order that was paid at last no longer counts as pending', async () => {
  const { store, service } = await startApp({ signedInAs: aCustomer() });
  const isPending = () => order.selectors.selectHasAnyPendingPayment(store.getState());
  service.answer(LIST, { data: [{ _id: 'o1', state: 'returnConfirmedFailed' }] });
  store.dispatch(activeOrders.creators.fetch());
  await eventually(() => expect(isPending()).toBe(true));

  // The empty list alone would leave `o1` at `returnConfirmedFailed`. The new state comes from the
  // order's own endpoint.
  service.answer(LIST, listOf(0));
  service.answer('GET /shop/sales/user-orders/o1/v1', { _id: 'o1', state: 'completed' });
  store.dispatch(activeOrders.creators.fetch());
  await eventually(() => expect(isPending()).toBe(false));
});
