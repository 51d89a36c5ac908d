import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';
import { payoutTransfer } from './payoutTransfer';

test('a payout whose answer is lost is not asked for again', async () => {
  const { store, service } = await startApp({ signedInAs: aCustomer() });
  const route = 'POST /shop/payouts/payout/v1';
  service.answer(route, { connection: 'lost' });
  store.dispatch(payoutTransfer.creators.fetch({ data: { amount: 5, destination: 'STRIPE' } }));
  await eventually(() =>
    expect(payoutTransfer.selectors.selectError(store.getState())).toBe('CONNECTION_ERROR'),
  );
  expect(service.requestsTo(route)).toHaveLength(1);
});
