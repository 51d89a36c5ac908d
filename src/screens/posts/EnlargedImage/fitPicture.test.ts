import { fitPicture } from './fitPicture';

test.each([
  [{ width: 300, imageRatio: '1.50' }, 400, 266.67],
  [{ height: 500, imageRatio: 0.5 }, 372, 744],
  [{ width: 100, height: 100, imageRatio: 2 }, 400, 400],
  [{ width: 300, imageRatio: 'NaN' }, 400, 744],
  [{ width: null, height: null }, 400, 744],
])('%j is shown %d by %d', (picture, width, height) => {
  expect(fitPicture(picture, { width: 400, height: 744 })).toEqual({
    width: expect.closeTo(width),
    height: expect.closeTo(height),
  });
});
