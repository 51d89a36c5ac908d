/*
 * Turns an action sheet into a dialog description whose buttons keep the options' order and report
 * their own index.
 */
import type { Dialog } from '../alert/types';
import type { ActionSheet } from './types';

export const toDialog = (
  { options, cancelButtonIndex, destructiveButtonIndex }: ActionSheet,
  onSelect: (index: number) => void,
): Dialog => ({
  title: '',
  message: undefined,
  buttons: options.map((text, index) => ({
    text,
    style:
      index === cancelButtonIndex
        ? 'cancel'
        : index === destructiveButtonIndex
          ? 'destructive'
          : 'default',
    onPress: () => onSelect(index),
  })),
  // Dismissal gives the same answer as the cancel button.
  onDismiss: () => onSelect(cancelButtonIndex),
});
