// The codes with which the server refuses an order.

/** The card could not be verified. */
export const SHOULD_SHOW_MODAL_ERRORS: readonly string[] = ['ORD055', 'ORD025'];

/** Unlike the others it stands in the refusal's `data.code`. */
export const OUT_OF_STOCK_ERROR = 'CLR003';

/** The app's own: the order would not be what the customer has seen, and was not sent. */
export const ORDER_CHANGED_ERROR = 'ORDER_CHANGED';

/** The app's own: there is nothing to order. Perhaps an order has taken the cart, and is not listed yet. */
export const CART_EMPTY_ERROR = 'CART_EMPTY';

/** An ambassador's cart holds items that may not be part of an ambassador's order. */
export const AMBASSADOR_ERROR = 'CLR004';

/** The name must be given as a first and a last name. */
export const BILLING_NAME_NEED_SPLIT = 'SPAC001';
const SHIPPING_NAME_NEED_SPLIT = 'SPAC002';
export const SHOULD_SHOW_NAME_ERRORS: readonly string[] = [
  BILLING_NAME_NEED_SPLIT,
  SHIPPING_NAME_NEED_SPLIT,
];
