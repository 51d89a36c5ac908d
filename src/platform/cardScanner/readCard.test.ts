/*
 * Feeds `readCard` texts with two dates, stray digits on another line and a failing check digit.
 */
import { readCard } from './readCard';

test.each([
  [
    ['MY BANK', '4242 4242 4242 4242', 'FROM 03/24 THRU 02/2029'],
    { number: '4242424242424242', expMonth: 2, expYear: 29 },
  ],
  [['1234\n3782 822463 10005'], { number: '378282246310005' }],
  // One digit was misread.
  [['4242 4242 4242 4243', '02/29'], undefined],
])('%j', (texts, card) => expect(readCard(texts)).toEqual(card));
