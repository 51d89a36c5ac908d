import { isValidExpirationDate } from './cardExpiration';

test('a card is good from this month on, for fifty years at most', () => {
  jest.useFakeTimers({ now: new Date(2027, 5, 30) });
  const dates = ['05/27', '06/27', '01/28', '06/77', '01/78', '00/30', '13/30'];
  expect(dates.filter(isValidExpirationDate)).toEqual(['06/27', '01/28', '06/77']);
  jest.useRealTimers();
});
