/*
 * These tests draw screens made by `lazyScreen` and hold back or fail their loaders by hand. The
 * first-look state is shared by the module, so one test's preparation and ended first look carry
 * over to the next.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { endFirstLook, setPreparation } from '@/hooks/core/firstLook';
import { preloadScreen } from '@/routes/preload';
import { lazyScreen } from './lazyScreens';

const Greeting = ({ name }: { name: string }) => <Text>Hello {name}</Text>;

// First in the file: the preparation runs once.
test('a screen is not drawn before the slices are there', async () => {
  let joinSlices = () => {};
  setPreparation(
    () =>
      new Promise(resolve => {
        joinSlices = resolve;
      }),
  );
  const Screen = lazyScreen(async () => ({ default: Greeting }));
  render(<Screen name="Cy" />);
  // Lets the code finish loading, so that only the slices still hold the screen back.
  await act(async () => {});
  expect(screen.queryByText('Hello Cy')).toBeNull();
  joinSlices();
  expect(await screen.findByText('Hello Cy')).toBeTruthy();
});

test('a screen whose code cannot be loaded is offered again', async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('offline'));
  const Screen = lazyScreen<{ name: string }>(load);
  render(<Screen name="Ann" />);
  const retry = await screen.findByText('Try again');
  load.mockResolvedValue({ default: Greeting });
  // A failed load leaves `Screen` unset, so the new try calls `load` again.
  fireEvent.press(retry);
  expect(await screen.findByText('Hello Ann')).toBeTruthy();
});

test('code that was loaded ahead shows at once', async () => {
  const load = jest.fn(async () => ({ default: Greeting }));
  const Screen = lazyScreen(load, 'Brand');
  // The preloader waits for the first look to end.
  endFirstLook();
  await preloadScreen('Brand');
  render(<Screen name="Bo" />);
  // `getByText` does not wait, so a placeholder on the first draw would fail here.
  expect(screen.getByText('Hello Bo')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(1);
});
