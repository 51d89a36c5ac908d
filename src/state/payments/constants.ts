export const VISA = 'VISA';
export const MASTERCARD = 'MASTERCARD';
export const AMERICAN_EXPRESS = 'AMERICAN EXPRESS';
export const DISCOVER = 'DISCOVER';
export const DINERS_CLUB = 'DINERS CLUB';
/** The entry for any other brand, in tables by card brand. The server never sends it. */
export const DEFAULT_CARD = 'DEFAULT_CARD';

export const KLARNA_CATEGORIES = {
  PAY_LATER: 'pay_later',
  PAY_OVER_TIME: 'pay_over_time',
} as const;

/** The route parameter with which "Payments" chooses the card of an order. */
export const SELECT_MODE_NAVIGATION_PARAM = 'selectMode';

/** The ways out for an ambassador whose cart holds items that an ambassador's order may not have. */
export const PERSONAL = 'create-personal-order';
export const AMBASSADOR = 'create-ambassador-order';
