/*
 * Shows the options as a sheet through the web dialog, where a dismissal reports the cancel index.
 */
import { showDialog } from '../alert/showDialog.web';
import type { ShowActionSheet } from './types';

export const showActionSheet: ShowActionSheet = (
  { options, cancelButtonIndex, destructiveButtonIndex },
  onSelect,
) => {
  const getStyle = (index: number) => {
    // Checked first, so an index given as both cancel and destructive counts as cancel.
    if (index === cancelButtonIndex) {
      return 'cancel';
    }
    return index === destructiveButtonIndex ? 'destructive' : 'default';
  };
  showDialog('sheet', {
    title: '',
    message: undefined,
    buttons: options.map((text, index) => ({
      text,
      style: getStyle(index),
      onPress: () => onSelect(index),
    })),
    onDismiss: () => onSelect(cancelButtonIndex),
  });
};
