import { IS_IOS } from '@/config/build';

export const PAYMENT_METHOD_CODES = {
  CREDIT_CARD: 'cc',
  CREDIT_CARD_INSTANT: 'cc-instant',
  /** The platform's own payment sheet. */
  NATIVE: IS_IOS ? 'apple-pay' : 'google-pay',
  KLARNA: 'klarna',
} as const;
