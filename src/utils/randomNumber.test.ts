const { getRandomNumber } = jest.requireActual<typeof import('./randomNumber')>('./randomNumber');

afterEach(() => jest.restoreAllMocks());

test.each([
  [0, 0, 100, 0],
  [0.9999, 0, 100, 100],
  [0, 0.5, 3.5, 1],
  [0.9999, 0.5, 3.5, 3],
])('the fraction %d between %d and %d draws %d', (fraction, lower, upper, drawn) => {
  jest.spyOn(Math, 'random').mockReturnValue(fraction);
  expect(getRandomNumber(lower, upper)).toBe(drawn);
});
