import {
  formatAmount,
  formatAmountScale,
  formatAmountShort,
  formatTaxPercentage,
  parseAmountScaleToFloat,
} from './money';

test.each([
  [12.5, '$12.50'],
  ['12.5', '$12.50'],
  ['', '$0.00'],
  [-5, '-$5.00'],
  [-0.001, '-$0.00'],
  [0.125, '$0.13'],
  [2.345, '$2.35'],
  [1.005, '$1.00'],
  ['free', ''],
  [null, ''],
  [undefined, ''],
])('%p dollars are written "%s"', (amount, text) => {
  expect(formatAmount(amount)).toBe(text);
});

test('the symbol can be left out, and the cents where there are none', () => {
  expect(formatAmount(-5, '')).toBe('-5.00');
  expect([0, 12, 12.5, null].map(formatAmountShort)).toEqual(['$0', '$12', '$12.50', '']);
});

test('a rate is written with as many decimals as it needs', () => {
  const rates = [0.08875, 0.085, 0.07, 0.1, 1, 0, Number.NaN, null];
  expect(rates.map(formatTaxPercentage)).toEqual(
    ['8.875%', '8.5%', '7%', '10%', '100%', '0%', '', ''], // 0.07 * 100 is not 7
  );
});

test('an amount with a scale needs both', () => {
  expect([formatAmountScale(599, 2), formatAmountScale(5, 0)]).toEqual(['$5.99', '$5.00']);
  expect([formatAmountScale(null, 2), formatAmountScale(5, undefined)]).toEqual(['', '']);
  expect([parseAmountScaleToFloat(599, 2), parseAmountScaleToFloat(null, 2)]).toEqual([
    '5.99',
    null,
  ]);
});
