const DIGITS =
  '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

/** The blur hash of a plain colour, given as "#rrggbb". */
export const blurHashOf = (colour: string) => {
  let rest = Number.parseInt(colour.slice(1), 16);
  let digits = '';
  for (let place = 0; place < 4; place += 1) {
    digits = (DIGITS[rest % 83] ?? '0') + digits;
    rest = Math.floor(rest / 83);
  }
  return `00${digits}`;
};
