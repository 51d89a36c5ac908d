import {
  fetchMyBalance,
  fetchPayoutsList,
  fetchPayoutTargetDetails,
  payout,
} from '@/api/endpoints/credits';
import { TRANSFER_TIME } from '~/service/world/credits/earnings';
import { cleo } from '~/test/openAsCreator';
import { startApp } from '~/test/startApp';

test('a bank transfer needs an account and a balance, and is under way for a while', async () => {
  const { service } = await startApp({ signedInAs: cleo });
  const pay = (amount: number) => payout({ amount, destination: 'STRIPE' });
  expect(await pay(5)).toMatchObject({ data: { code: 'PY004' } });
  const target = await fetchPayoutTargetDetails();
  await fetch((target.ok && target.data?.data.link) || '');
  const before = await fetchMyBalance();
  const cents = (before.ok && before.data?.data.balance?.amount) || 0;

  expect(await pay((cents + 1) / 100)).toMatchObject({ data: { code: 'PY001' } });
  expect(await pay(5)).toMatchObject({ data: { data: { value: { amount: 5 } } } });
  expect(await fetchMyBalance()).toMatchObject({
    data: { data: { balance: { amount: cents - 500 }, balancePending: { amount: 500 } } },
  });

  service.world.clock.advance(TRANSFER_TIME);
  expect(await fetchPayoutsList({ limit: 1, page: 1 })).toMatchObject({
    data: { data: [{ status: 'PAYOUT_SENT', value: { amount: 500 } }] },
  });
});
