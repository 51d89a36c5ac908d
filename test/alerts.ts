import { act, waitFor } from '@testing-library/react-native';
// biome-ignore lint/plugin: stands in for the system's alert
import { Alert } from 'react-native';

/** Alerts and action sheets alike: tests run as Android, which shows both in one dialog. */
const open: Parameters<typeof Alert.alert>[] = [];

beforeEach(() => {
  open.length = 0;
  jest.spyOn(Alert, 'alert').mockImplementation((...alert) => void open.push(alert));
});

/** The alert or action sheet in front, if there is one. */
export const shownAlert = () => {
  const [title, message, buttons] = open.at(-1) ?? [];
  return buttons && { title, message, buttons: buttons.map(({ text }) => text) };
};

/** Waits for an alert or action sheet with this button, and presses it. */
export const answerAlert = async (text: string) => {
  await waitFor(() => expect(shownAlert()?.buttons).toContain(text));
  const [, , buttons] = open.pop() ?? [];
  await act(async () => buttons?.find(button => button.text === text)?.onPress?.());
};

/** Closes it with the back button. */
export const dismissAlert = async () => {
  await waitFor(() => expect(open.at(-1)?.[3]).toMatchObject({ cancelable: true }));
  await act(async () => open.pop()?.[3]?.onDismiss?.());
};
