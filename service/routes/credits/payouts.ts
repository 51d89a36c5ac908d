import type { PayoutsAnswer, PayoutTargetRecord } from '@/api/records/earnings';
import { Refusal } from '../../http/refusal';
import { type Route, route } from '../../http/route';

export const payoutRoutes: readonly Route[] = [
  route('GET /shop/payouts/payout-target/details/v1', (): { data: PayoutTargetRecord } => ({
    data: {},
  })),
  route('POST /shop/payouts/payout/v1', () => {
    throw new Refusal(409, 'PY001', 'There is nothing to pay out yet.');
  }),
  route('GET /shop/payouts/list/v1', (): PayoutsAnswer => ({ data: [], meta: { isLast: true } })),
];
