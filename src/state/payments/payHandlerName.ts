import type { AppState } from '../kit';
import { payment } from './payment';
import { cartPaymentMethods } from './paymentMethods';

/** The name of the pay handler for the way in which the cart is paid. */
export const selectPayHandlerName = (state: AppState) => {
  if (payment.selectors.selectIsNativeInCart(state)) {
    return 'onApplePayPress';
  }
  if (payment.selectors.selectIsKlarnaInCart(state)) {
    return 'onKlarnaPress';
  }
  return cartPaymentMethods.selectors.selectIsCcInstant(state) ? 'onCCinstantPress' : 'onCCPress';
};
