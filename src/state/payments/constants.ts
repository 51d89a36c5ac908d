export const VISA = 'VISA';
export const MASTERCARD = 'MASTERCARD';
export const AMERICAN_EXPRESS = 'AMERICAN EXPRESS';
export const DISCOVER = 'DISCOVER';
export const DINERS_CLUB = 'DINERS CLUB';
/** The key of the brand tables' entry for any other brand. No card carries it. */
export const DEFAULT_CARD = 'DEFAULT_CARD';

export const KLARNA_CATEGORIES = {
  PAY_LATER: 'pay_later',
  PAY_OVER_TIME: 'pay_over_time',
} as const;

/** The route parameter with which "Payments" chooses the card of an order. */
export const SELECT_MODE_NAVIGATION_PARAM = 'selectMode';

/** What an ambassador makes of a cart that holds items which an ambassador may not order. */
export const PERSONAL = 'create-personal-order';
export const AMBASSADOR = 'create-ambassador-order';
