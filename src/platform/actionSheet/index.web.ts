import { showDialog } from '../alert/showDialog.web';
import { toDialog } from './toDialog';
import type { ShowActionSheet } from './types';

export const showActionSheet: ShowActionSheet = (sheet, onSelect) =>
  showDialog('sheet', toDialog(sheet, onSelect));
