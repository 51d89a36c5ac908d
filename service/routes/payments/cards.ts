import type { PaymentCard } from '@/api/records/payment';
import { type Route, route } from '../../http/route';

export const cardRoutes: readonly Route[] = [
  route('GET /api/v2/payment-source', (): { data: PaymentCard[] } => ({ data: [] })),
  route('POST /api/v2/payment-source', () => ({})),
  route('PUT /api/v2/payment-source', () => ({})),
  route('PUT /api/v2/payment-source/:id', () => ({})),
  route('DELETE /api/v2/payment-source/:id', () => ({})),
];
