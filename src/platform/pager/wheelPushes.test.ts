import { createPushReader } from './wheelPushes';

const turn = (pushes: readonly (readonly [time: number, delta: number])[]) => {
  const read = createPushReader();
  return pushes.flatMap(([timeStamp, deltaY]) => read({ timeStamp, deltaY }) ?? []);
};

test.each([
  ['one click of a wheel', [[0, 120]], [1]],
  [
    'three clicks',
    [
      [0, 120],
      [90, 120],
      [180, 120],
    ],
    [1, 1, 1],
  ],
  ['a click up', [[0, -100]], [-1]],
  [
    'a flick on a trackpad, of which the second push meets a page that turns',
    [
      [0, 6],
      [16, 40],
      [32, 38],
      [48, 30],
      [64, 22],
      [80, 14],
      [96, 8],
      [112, 3],
    ],
    [1, 1],
  ],
  [
    'a touch of the pad',
    [
      [0, 1],
      [16, 2],
    ],
    [],
  ],
] as const)('%s', (_name, pushes, steps) => {
  expect(turn(pushes)).toEqual(steps);
});
