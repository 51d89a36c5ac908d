export const currency = '$';

/** Dollars, as a number or as a text that holds one. */
type Amount = number | string | null | undefined;

/** "-$5.00" for -5. An empty text for what is no amount. */
export function formatAmount(amount: Amount, symbol = currency): string {
  const dollars = Number(amount ?? Number.NaN);
  if (!Number.isFinite(dollars)) {
    return '';
  }
  return `${dollars < 0 ? '-' : ''}${symbol}${Math.abs(dollars).toFixed(2)}`;
}

/** Without the cents where there are none: "$12", "$12.50". */
export function formatAmountShort(amount: Amount): string {
  return formatAmount(amount).replace('.00', '');
}

/** A rate of taxes or discounts, where 1 is 100 %: "8.875%" for 0.08875. */
export function formatTaxPercentage(fraction: number | null | undefined): string {
  if (fraction == null || Number.isNaN(fraction)) {
    return '';
  }
  return `${(fraction * 100).toFixed(3).replace(/\.?0+$/, '')}%`;
}

/** What an amount with a scale is worth: "5.99" for 599 with scale 2. */
export function parseAmountScaleToFloat(
  amount: number | null | undefined,
  scale: number | null | undefined,
): string | null {
  return amount == null || scale == null ? null : (amount / 10 ** scale).toFixed(2);
}

export function formatAmountScale(
  amount: number | null | undefined,
  scale: number | null | undefined,
  symbol = currency,
): string {
  return formatAmount(parseAmountScaleToFloat(amount, scale), symbol);
}
