import { renderHook } from '@testing-library/react-native';
import { useOnFall } from './tracking';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  { waits: 'already', flags: [true, false], durations: [5] },
  { waits: 'later, and again', flags: [false, true, false, true, false], durations: [5, 5] },
])('a show that waits for its host $waits reports the waits alone', ({ flags, durations }) => {
  const report = jest.fn();
  const { rerender } = renderHook((flag: boolean) => useOnFall(flag, report), {
    initialProps: flags[0] ?? false,
  });
  for (const flag of flags.slice(1)) {
    jest.advanceTimersByTime(5000);
    rerender(flag);
  }
  expect(report.mock.calls.flat()).toEqual(durations);
});
