import { fireEvent, screen } from '@testing-library/react-native';

export const button = (name: string | RegExp) => screen.getByRole('button', { name });

/** Taps a button that is there already. */
export const press = (name: string | RegExp) => fireEvent.press(button(name));
