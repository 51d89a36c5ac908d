import type { ScaledAmount } from '@/api/records/common';
import { parseAmountScaleToFloat } from '@/utils/money';

/** Dollars as a text with two decimals. A missing part counts as 0. */
export const toDollars = (value: ScaledAmount | undefined) =>
  parseAmountScaleToFloat(value?.amount ?? 0, value?.scale ?? 0) ?? '0.00';
