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

// A "|" marks the cursor.
test.each([
  ['typing at the end', '(310) 55', '(310) 555|', '(310) 555'],
  ['inserting before other digits', '(310) 555-012', '(39|10) 555-012', '(39|1) 055-5012'],
  ['inserting at the end of a group', '(310) 555-012', '(319|0) 555-012', '(319|) 055-5012'],
  ['inserting into a full field', '(310) 555-0123', '(39|10) 555-0123', '(39|1) 055-5012'],
  ['inserting before the last digit', '(310) 555-0123', '(310) 555-0129|3', '(310) 555-0129|'],
  ['deleting from the end', '(310) 5', '(310) |', '(310'],
  ['deleting before other digits', '(310) 555-0123', '(|10) 555-0123', '|(105) 550-123'],
  ['deleting one of two equal digits', '(310) 442-0123', '(310) |42-0123', '(310|) 420-123'],
  ["deleting the mask's own character", '(310) 555-0123', '(310)|555-0123', '(310|) 555-0123'],
  ['filling in another number on Android', '(310) 5', '|2135550123', '(213) 555-0123'],
])('the cursor stays where the edit was: %s', (_, before, edited, after) => {
  const text = edited.replace('|', '');
  const next = formatWithMask(PHONE, text);
  const edit = { caret: edited.indexOf('|') };
  const cursor = findCursor({ ...edit, before, edited: text, cleaned: text, after: next });
  expect(cursor === undefined ? next : `${next.slice(0, cursor)}|${next.slice(cursor)}`).toBe(
    after,
  );
});
