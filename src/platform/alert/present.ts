// biome-ignore lint/plugin: the app's one way to the system's alert
import { Alert } from 'react-native';
import { getDialogStyle } from './appearance';
import type { PresentAlert } from './types';

export const presentAlert: PresentAlert = ({ title, message, buttons, onDismiss }) =>
  Alert.alert(title, message, [...buttons], {
    cancelable: onDismiss !== undefined,
    onDismiss,
    userInterfaceStyle: getDialogStyle(),
  });
