/**
 * Each "0" in square brackets takes one digit; what stands outside the brackets is drawn by the field
 * itself.
 */
export type Mask = string;

export type CardDetails = {
  /** What a whole number of this type looks like, with or without its blanks. */
  readonly regex: RegExp;
  readonly mask: Mask;
  readonly cvcMask: Mask;
};

export const DEFAULT_CARD_INDEX = 0;
const AMEX_CARD_INDEX = 1;
const DINERS_CARD_INDEX = 2;

const AMEX_REGEX = /^3[47]/;
const DINERS_REGEX = /^36/;

const defaultCard: CardDetails = {
  regex: /(^[1-9]\d{3} *\d{4} *\d{4} *\d{2,4}$)/,
  mask: '[0000] [0000] [0000] [0000]',
  cvcMask: '[000]',
};
const amexCard: CardDetails = {
  regex: /(^[1-9]\d{3} *\d{6} *\d{5})/,
  mask: '[0000] [000000] [00000]',
  cvcMask: '[0000]',
};
const dinersCard: CardDetails = {
  regex: /(^[1-9]\d{3} *\d{6} *\d{4})/,
  mask: '[0000] [000000] [0000]',
  cvcMask: '[000]',
};

export const CARD_DETAILS = [defaultCard, amexCard, dinersCard] as const;

/** The first two digits tell a card's type, so it is known while the number is typed. */
export function deriveNextCardIndex(cardNumber: string): 0 | 1 | 2 {
  if (AMEX_REGEX.test(cardNumber)) {
    return AMEX_CARD_INDEX;
  }
  return DINERS_REGEX.test(cardNumber) ? DINERS_CARD_INDEX : DEFAULT_CARD_INDEX;
}

/** How long a value is once it is complete. A separator other than a blank counts. */
export const getUnmaskedLength = (mask: Mask) => mask.replace(/[[\] ]/g, '').length;
