import { extractFromMask, findCursor, formatWithMask } from './maskText';

const PHONE = '([000]) [000]-[0000]';

test.each([
  [PHONE, '', ''],
  [PHONE, '310', '(310'],
  [PHONE, '3105', '(310) 5'],
  [PHONE, '3105550123', '(310) 555-0123'],
  [PHONE, '(310) 555-01239', '(310) 555-0123'],
  ['[00]/[00]', '12', '12'],
  ['[00]/[00]', '1227', '12/27'],
  ['[0000] [000000] [00000]', '378282246310005', '3782 822463 10005'],
])('under %s, "%s" reads "%s"', (mask, value, shown) => {
  expect(formatWithMask(mask, value)).toBe(shown);
  expect(formatWithMask(mask, shown)).toBe(shown);
});

test('what the form gets has no more digits than the mask has room for', () => {
  expect(extractFromMask(PHONE, '(310) 555-01234')).toBe('3105550123');
});

test.each([
  ['typing at the end', '(310) 55', '(310) 555', undefined],
  ['deleting from the end', '(310) 5', '(310) ', undefined],
  ['deleting before other digits', '(310) 555-0123', '(10) 555-0123', 1],
  ['inserting before other digits', '(310) 555-012', '(3910) 555-012', 3],
])('the cursor stays where the edit was: %s', (_, before, typed, cursor) => {
  expect(findCursor(before, typed, formatWithMask(PHONE, typed))).toBe(cursor);
});
