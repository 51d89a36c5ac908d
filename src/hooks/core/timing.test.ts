import { renderHook } from '@testing-library/react-native';
import { useDebounceCallback, useThrottleCallback } from './timing';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

type Use = typeof useDebounceCallback | typeof useThrottleCallback;

/** Calls at these milliseconds, and says when which call ran. */
const play = (use: Use, fourth: boolean, calls: readonly number[], wait = 1000) => {
  const start = Date.now();
  const runs: string[] = [];
  const run = (call: number) => runs.push(`${call} at ${Date.now() - start}`);
  const { result } = renderHook(() => use(run, [], wait, fourth));
  for (const call of calls) {
    const pause = start + call - Date.now();
    if (pause > 0) {
      jest.advanceTimersByTime(pause);
    }
    result.current(call);
  }
  jest.runAllTimers();
  return runs;
};

test.each([
  ['the first tap of a burst', useDebounceCallback, true, [0, 400, 900, 1800], ['0 at 0']],
  ['a tap after the quiet', useDebounceCallback, true, [0, 900, 1950], ['0 at 0', '1950 at 1950']],
  ['the last of a burst', useDebounceCallback, false, [0, 400], ['400 at 1400']],
  ['one run a wait', useThrottleCallback, false, [0, 300, 700], ['0 at 0', '700 at 1000']],
  ['no late run', useThrottleCallback, true, [0, 300, 700, 1200], ['0 at 0', '1200 at 1200']],
])('%s', (_, use, fourth, calls, runs) => {
  expect(play(use, fourth, calls)).toEqual(runs);
});

test('without a wait, a double tap in one go still runs once', () => {
  expect(play(useDebounceCallback, true, [0, 0, 5], 0)).toEqual(['0 at 0', '5 at 5']);
});

test('what was due for one screen is not done to the next', () => {
  const saved: string[] = [];
  const { result, rerender } = renderHook(
    ({ id }: { id: string }) => useDebounceCallback(() => saved.push(id), [id], 1000, false),
    { initialProps: { id: 'a' } },
  );
  result.current();
  rerender({ id: 'b' });
  result.current();
  jest.runAllTimers();
  expect(saved).toEqual(['a', 'b']);
});

test.each([useDebounceCallback, useThrottleCallback])(
  'a tap leaves no timer behind its screen',
  use => {
    const { result, unmount } = renderHook(() => use(() => {}));
    jest.runAllTimers();
    result.current();
    unmount();
    jest.advanceTimersByTime(1);
    expect(jest.getTimerCount()).toBe(0);
  },
);
