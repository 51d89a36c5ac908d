import { presentAlert } from '../alert/present';
import { toDialog } from './toDialog';
import type { ShowActionSheet } from './types';

/** Android has no sheet of its own. Its dialog takes three options. */
export const showActionSheet: ShowActionSheet = (sheet, onSelect) =>
  presentAlert(toDialog(sheet, onSelect));
