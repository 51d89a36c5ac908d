/** Years that a card may still be good for. */
const LONGEST_LIFE = 50;

type Expiry = { expMonth?: number | string; expYear?: number | string };

/** "MM/YY", or the empty text when a part is missing. */
export const formatExpiration = ({ expMonth, expYear }: Expiry) =>
  expMonth && expYear ? `${String(expMonth).padStart(2, '0')}/${String(expYear).slice(-2)}` : '';

/** The month and the two-digit year of "MM/YY". */
export const getExpirationMonthAndYear = (expiration: string): [month: number, year: number] => [
  Number.parseInt(expiration.slice(0, 2), 10),
  Number.parseInt(expiration.slice(3, 5), 10),
];

/** A card is good until the end of its month. */
export const isValidExpirationDate = (expiration: string) => {
  const [month, year] = getExpirationMonthAndYear(expiration);
  const now = new Date();
  const yearsLeft = year - (now.getFullYear() % 100);
  const isAhead =
    yearsLeft === 0 ? month > now.getMonth() : yearsLeft > 0 && yearsLeft <= LONGEST_LIFE;
  return month >= 1 && month <= 12 && isAhead;
};
