import { act, fireEvent, screen } from '@testing-library/react-native';

export const button = (name: string | RegExp) => screen.getByRole('button', { name });

/** Taps a button that is there already. */
export const press = (name: string | RegExp) => fireEvent.press(button(name));

/** Waits until the button is there and takes taps. */
export const pressWhenReady = async (name: string | RegExp, role = 'button') => {
  // A debounce without a wait still ends on a timer, which runs before this one.
  await act(() => new Promise(resolve => setTimeout(resolve, 5)));
  fireEvent.press(await screen.findByRole(role, { name, busy: false, disabled: false }));
};

export const type = (testID: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(testID), text);
