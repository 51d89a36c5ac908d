import type { PaymentMethodsAnswer } from '@/api/records/payment';
import { type Route, route } from '../../http/route';

export const paymentMethodRoutes: readonly Route[] = [
  route(
    'GET /api/sales/payment/methods/v1',
    (): PaymentMethodsAnswer => ({
      data: [{ code: 'cc' }],
    }),
  ),
  route(
    'GET /api/sales/cart/payment-methods/v1',
    (): PaymentMethodsAnswer => ({
      data: [{ code: 'cc' }],
    }),
  ),
  route('POST /shop/klarna/authorize/v1', () => ({ success: true })),
];
