/*
 * Offers one button for each kind of system dialog, built from a table of functions. A press first
 * sets the dialog style from the current theme and then opens the dialog.
 */
import { showActionSheet } from '@/platform/actionSheet';
import { askToConfirm, showAlert } from '@/platform/alert';
import { setDialogStyle } from '@/platform/alert/appearance';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';

/**
 * The keys serve as both button text and React keys. The button indexes count from zero in the
 * options: 1 is 'Remove photo' and 2 is 'Cancel', so reordering them means changing both.
 */
const DIALOGS = {
  Alert: () => showAlert('File unavailable', 'This picture could not be read.'),
  Question: () =>
    askToConfirm({
      title: 'Do you want to delete this address?',
      message: 'You cannot undo this action.',
      confirmText: 'Delete',
      isDestructive: true,
    }),
  'Action sheet': () =>
    showActionSheet(
      {
        options: ['Take a photo', 'Remove photo', 'Cancel'],
        destructiveButtonIndex: 1,
        cancelButtonIndex: 2,
      },
      () => {},
    ),
};

export function Alerts() {
  const style = useTheme('light', 'dark');
  return Object.entries(DIALOGS).map(([name, show]) => (
    <Button
      key={name}
      outline
      onPress={() => {
        // Set on each press, before opening, so the dialog gets the style of the latest render.
        setDialogStyle(style);
        void show();
      }}
    >
      {name}
    </Button>
  ));
}
