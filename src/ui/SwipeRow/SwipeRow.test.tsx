import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { swipeRow } from '~/test/lists';
import { press } from '~/test/press';
import { SwipeRow, type SwipeRowHandle } from './SwipeRow';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

const openRow = ({ enabled = true, hasLeft = true } = {}) => {
  const told: string[] = [];
  const action = (label: string) => ({
    label,
    color: 'red',
    width: 200,
    onWillOpen: () => told.push(`${label} starts`),
    onOpen: () => told.push(`${label} open`),
  });
  const ref = createRef<SwipeRowHandle>();
  render(
    <SwipeRow
      ref={ref}
      testID="row"
      enabled={enabled}
      left={hasLeft ? action('Keep') : undefined}
      right={action('Remove')}
    >
      <Text>Dress</Text>
    </SwipeRow>,
  );
  return { told, ref };
};

test.each([
  [120, 0, true, ['Keep starts', 'Keep open']],
  [-120, 0, true, ['Remove starts', 'Remove open']],
  [-60, 0, true, []],
  [-60, -900, true, ['Remove starts', 'Remove open']],
  [-120, 4000, true, []],
  [120, 0, false, []],
])(
  'a drag of %d at speed %d, with a left panel: %s',
  async (distance, speed, hasLeft, expected) => {
    const { told } = openRow({ hasLeft });
    await swipeRow('row', distance, speed);
    await wait(500);
    expect(told).toEqual(expected);
  },
);

test('a row that is off obeys only its handle, and is not open until it has arrived', async () => {
  const { told, ref } = openRow({ enabled: false });
  expect(screen.queryByRole('button')).toBeNull();
  ref.current?.openRight();
  ref.current?.openRight();
  await wait(60);
  ref.current?.close();
  await wait(500);
  expect(told).toEqual(['Remove starts']);
});

test('commands that come all at once, after a pause of the app, are told before the closing', async () => {
  const { told, ref } = openRow({ enabled: false });
  ref.current?.openRight();
  ref.current?.close();
  ref.current?.openLeft();
  ref.current?.close(() => told.push('closing'));
  await wait(500);
  expect(told).toEqual(['Remove starts', 'Keep starts', 'closing']);
});

test('screen readers and the keyboard are offered the actions', async () => {
  const { told } = openRow();
  press('Keep');
  await wait(500);
  expect(told).toEqual(['Keep starts', 'Keep open']);
});
