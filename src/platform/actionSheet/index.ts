import { Alert } from 'react-native';
import type { ShowActionSheet } from './types';

/** Android has no sheet of its own. Its dialog takes three options. */
export const showActionSheet: ShowActionSheet = ({ options, cancelButtonIndex }, onSelect) =>
  Alert.alert(
    '',
    undefined,
    options.map((text, index) => ({
      text,
      style: index === cancelButtonIndex ? 'cancel' : 'default',
      onPress: () => onSelect(index),
    })),
    { cancelable: true, onDismiss: () => onSelect(cancelButtonIndex) },
  );
