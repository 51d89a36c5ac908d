/** The route parameter that carries the order to each of its screens. */
export const ORDER_ID_NAVIGATION_PARAM = 'orderId';

export const DEFAULT_COUNT_OF_DAYS_FOR_CHECKOUT = 7;
export const DEFAULT_COUNT_OF_OUTFITS_REQUIRED = 1;
