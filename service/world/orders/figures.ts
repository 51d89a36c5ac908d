import type { AuthUserRecord } from '@/api/records/account';
import type { CartItem } from '../cart';

const TAX_RATE = 0.08875;
/** The part of the items' price that earned credits may pay. */
const DISCOUNT_LIMIT = 0.3;
/** Dollars. */
export const PICKUP_FEE = 9;

export const toCents = (dollars: number) => Math.round(dollars * 100);
const toDollars = (cents: number) => cents / 100;

/** What an order costs, under the names that its record has. Dollars, and rates where 1 is 100 %. */
export type Figures = {
  itemsPrice: number;
  taxValue: number;
  taxPercent: number;
  totalPickupFee: number;
  grandTotal: number;
  discountAmount: number;
  discountPercent: number;
  fromCashCredit: number;
  totalDue: number;
};

type Credits = Pick<AuthUserRecord, 'totalCredits' | 'credit'>;

export const priceOf = ({ specialPrice, rrp }: CartItem['item']) => specialPrice || rrp || 0;

/**
 * Prices units for a customer. Of their credits, `credit` (gift cards and payouts) is cash and pays
 * for anything; the rest was earned and gives the discount.
 */
export const priceLines = (
  lines: readonly CartItem[],
  { totalCredits, credit }: Credits,
  pickupFee = 0,
): Figures => {
  const cash = toCents(credit ?? 0);
  const earned = Math.max(0, toCents(totalCredits ?? 0) - cash);

  const items = lines.reduce(
    (sum, { item, quantity }) => sum + toCents(priceOf(item)) * quantity,
    0,
  );
  const tax = Math.round(items * TAX_RATE);
  const grandTotal = items + tax + toCents(pickupFee);
  const discount = Math.min(earned, Math.round(items * DISCOUNT_LIMIT));
  const fromCash = Math.min(cash, grandTotal - discount);
  return {
    itemsPrice: toDollars(items),
    taxValue: toDollars(tax),
    taxPercent: TAX_RATE,
    totalPickupFee: pickupFee,
    grandTotal: toDollars(grandTotal),
    discountAmount: toDollars(discount),
    discountPercent: items && Math.round((discount / items) * 1000) / 1000,
    fromCashCredit: toDollars(fromCash),
    totalDue: toDollars(grandTotal - discount - fromCash),
  };
};

const addCredits = (user: Credits, { discountAmount, fromCashCredit }: Figures, sign: 1 | -1) => {
  const add = (held: number | null | undefined, dollars: number) =>
    toDollars(Math.max(0, toCents(held ?? 0) + sign * toCents(dollars)));
  if (discountAmount || fromCashCredit) {
    user.totalCredits = add(user.totalCredits, discountAmount + fromCashCredit);
    user.credit = add(user.credit, fromCashCredit);
  }
};

export const takeCredits = (user: Credits, figures: Figures) => addCredits(user, figures, -1);
export const giveCreditsBack = (user: Credits, figures: Figures) => addCredits(user, figures, 1);
