import { act, waitFor } from '@testing-library/react-native';
// biome-ignore lint/plugin: stands in for the system's alert
import { Alert, NativeModules } from 'react-native';

/** Alerts and action sheets alike. */
const open: Parameters<typeof Alert.alert>[] = [];

const NEGATIVE_BUTTON = -2;

// Tests run as Android, where an action sheet is a dialog with a list.
NativeModules['DialogManagerAndroid'] = {
  showAlert(
    list: { items: string[]; buttonNegative: string; cancelable: boolean },
    _onError: () => void,
    onAction: (action: string, key?: number) => void,
  ) {
    const toButton = (text: string, key: number) => ({
      text,
      onPress: () => onAction('buttonClicked', key),
    });
    open.push([
      '',
      undefined,
      [...list.items.map(toButton), toButton(list.buttonNegative, NEGATIVE_BUTTON)],
      { cancelable: list.cancelable, onDismiss: () => onAction('dismissed') },
    ]);
  },
};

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
