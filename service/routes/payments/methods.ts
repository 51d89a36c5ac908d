import type { PaymentMethodCode, PaymentMethodsAnswer } from '@/api/records/payments';
import { type Route, route, signedIn } from '../../http/route';
import { listCartItems } from '../../world/cartRules';
import { ACCOUNT_METHODS, listMethods } from '../../world/payments/checkout';

const show = (codes: readonly PaymentMethodCode[]): PaymentMethodsAnswer => ({
  data: codes.map(code => ({ code })),
});

export const paymentMethodRoutes: readonly Route[] = [
  route('GET /api/sales/payment/methods/v1', () => show(ACCOUNT_METHODS)),
  route('GET /api/sales/cart/payment-methods/v1', call => {
    const account = signedIn(call);
    return show(listMethods(account, listCartItems(call.world, account)));
  }),
];
