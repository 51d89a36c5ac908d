/*
 * Checks the readers of a size where names compete, values are 0 or fields are missing.
 */
import {
  getCartLimit,
  getCurrentPrice,
  getImage,
  getIsOverCartLimit,
  getListPrice,
  getSizeLabel,
} from './readProduct';

// With a stock of 9 the default maximum of 5 wins. Without a stock there is no cart limit, so 9
// units pass despite `maxQuantity` 2.
test.each([
  [getListPrice, { rrp: 0, price: 40 }, 40],
  [getListPrice, {}, undefined],
  [getCurrentPrice, {}, 0],
  [getCurrentPrice, { rrp: 40, specialPrice: 0, special_price: 30 }, 30],
  [getImage, { image: 'a', imageUrl: 'b' }, 'b'],
  [getSizeLabel, { volumeValue: 50, volumeUnit: 'ml', size: 'M' }, '50ml'],
  [getSizeLabel, { volumeValue: 0, volumeUnit: 'ml', size: 'M' }, 'M'],
  [getCartLimit, { stock: 9 }, 5],
  [getCartLimit, { stock: 2, maxQuantity: 8 }, 2],
  [getIsOverCartLimit, { maxQuantity: 2, quantity: 9 }, false],
  [getIsOverCartLimit, { stock: 2, quantity: 3 }, true],
])('%p of %p is %p', (read, size, expected) => {
  expect(read(size)).toBe(expected);
});
