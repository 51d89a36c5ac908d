import { makeGradientConfig } from './makeGradientConfig';

const at = (x: number, y: number) => ({ x, y });

test.each([
  ['down', at(0, 0), at(0, 1), 180, [0, 1]],
  ['up', at(0, 1), at(0, 0), 0, [0, 1]],
  ['to the right', at(0, 0), at(1, 0), 90, [0, 1]],
  ['over the lower half', at(0, 0.5), at(0, 1), 180, [0.5, 1]],
  ['to the lower right', at(0, 0), at(1, 1), 135, [0, 1]],
])('a gradient %s', (_, start, stop, angle, locations) => {
  const config = makeGradientConfig(['#000', '#fff'], [0, 1], start, stop);
  expect(config?.angle).toBeCloseTo(angle);
  expect(config?.locations?.map(location => Number(location.toFixed(6)))).toEqual(locations);
});

test('colours without a place each draw nothing', () => {
  expect(makeGradientConfig(['#000', '#888', '#fff'], [0, 1], at(0, 0), at(0, 1))).toBeUndefined();
});
