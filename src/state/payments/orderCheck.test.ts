import type { Outcome } from '@/state/kit';
import { aCustomer } from '~/service/builders/aCustomer';
import { putInCart } from '~/service/world/payments/seed';
import { hurry } from '~/test/hurry';
import { startApp } from '~/test/startApp';
import { orderCheck } from './orderCheck';

hurry(50);

test('a customer who wants to order waits for one answer at most, not for three', async () => {
  const customer = aCustomer();
  const { store, service } = await startApp({ signedInAs: customer });
  putInCart(service.world, service.world.accounts.add(customer));
  const price = 'POST /api/shop/order/precalculation/v1';
  service.answer(price, () => new Promise(() => {}));
  const outcome = await new Promise<Outcome<unknown>>(onOutcome =>
    store.dispatch(orderCheck.creators.fetch({ onOutcome })),
  );
  expect(outcome).toMatchObject({ kind: 'failed', failure: 'TIMEOUT_ERROR' });
  expect(service.requestsTo(price)).toHaveLength(1);
});
