import { COLORS } from '@/theme/colors';
import { AMERICAN_EXPRESS, DEFAULT_CARD, DISCOVER, MASTERCARD, VISA } from './constants';

const across = (first: string, second: string) => ({
  start: { x: 0, y: 0.5 },
  stop: { x: 1, y: 0.5 },
  colors: [first, second],
});

export const CARD_GRADIENTS = {
  [VISA]: across(COLORS.primary, COLORS.liveGradientEnd),
  [MASTERCARD]: across('#111318', '#4A5055'),
  [AMERICAN_EXPRESS]: across('#0776C0', '#5BB7E8'),
  [DISCOVER]: across('#2886AC', '#2886AC'),
  [DEFAULT_CARD]: across(COLORS.grey15, COLORS.grey15),
};

/** A brand table's entry for this brand, or the one for any other. */
export const findByBrand = <Entry>(
  table: Readonly<Record<string, Entry>> & { [DEFAULT_CARD]: Entry },
  brand = DEFAULT_CARD,
): Entry => (Object.hasOwn(table, brand) ? table[brand] : undefined) ?? table[DEFAULT_CARD];
