import type { ScannedCard } from './types';

const NUMBER = /(?:\d ?){13,15}\d/g;
const EXPIRY = /\b(0[1-9]|1[0-2]) ?\/ ?(?:20)?(\d{2})\b/g;

/** The check digit catches nearly every misread digit. */
const passesLuhn = (digits: string) =>
  [...digits]
    .reverse()
    .map((digit, place) => Number(digit) * (place % 2 === 0 ? 1 : 2))
    .reduce((sum, value) => sum + (value > 9 ? value - 9 : value), 0) %
    10 ===
  0;

/** Finds a card in the texts of a picture. Of several dates, the latest is the expiry. */
export const readCard = (texts: readonly string[]): ScannedCard | undefined => {
  const text = texts.join('\n');
  const number = text
    .match(NUMBER)
    ?.map(found => found.replaceAll(' ', ''))
    .find(passesLuhn);
  const [expiry] = [...text.matchAll(EXPIRY)]
    .map(([, month, year]) => ({ expMonth: Number(month), expYear: Number(year) }))
    .sort((one, other) => other.expYear - one.expYear || other.expMonth - one.expMonth);
  return number ? { number, ...expiry } : undefined;
};
