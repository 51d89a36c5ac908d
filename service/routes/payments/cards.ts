import type { CardBody, PaymentCard } from '@/api/records/payments';
import { DONE, type Route, readBody, route, signedIn } from '../../http/route';

export const cardRoutes: readonly Route[] = [
  route('GET /api/v2/payment-source', (call): { data: PaymentCard[] } => ({
    data: call.world.wallets.list(signedIn(call)),
  })),
  route('POST /api/v2/payment-source', call => {
    call.world.wallets.add(signedIn(call), readBody<CardBody>(call));
    return DONE;
  }),
  route('PUT /api/v2/payment-source', call => {
    call.world.wallets.makeDefault(signedIn(call), readBody<{ source: string }>(call).source);
    return DONE;
  }),
  route('PUT /api/v2/payment-source/:id', call => {
    call.world.wallets.edit(signedIn(call), call.values.id, readBody<CardBody>(call));
    return DONE;
  }),
  route('DELETE /api/v2/payment-source/:id', call => {
    call.world.wallets.remove(signedIn(call), call.values.id);
    return DONE;
  }),
];
