import { act, render } from '@testing-library/react-native';
import { AnimatedLogo } from './AnimatedLogo';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the logo ends 3 seconds after it may play, and never while it loops', () => {
  const onEnd = jest.fn();
  const logo = (isPlaying: boolean, isLooping: boolean) => (
    <AnimatedLogo isPlaying={isPlaying} isLooping={isLooping} onEnd={onEnd} />
  );
  const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

  const { rerender } = render(logo(false, false));
  pass(5000);
  rerender(logo(true, false));
  pass(2900);
  rerender(logo(true, true));
  pass(9000);
  expect(onEnd).not.toHaveBeenCalled();

  rerender(logo(true, false));
  pass(3000);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
