/*
 * Shows the options in the system's action sheet, in the light or dark style set at that moment.
 */
import { ActionSheetIOS } from 'react-native';
import { getDialogStyle } from '../alert/appearance';
import type { ShowActionSheet } from './types';

export const showActionSheet: ShowActionSheet = ({ options, ...sheet }, onSelect) =>
  ActionSheetIOS.showActionSheetWithOptions(
    { ...sheet, options: [...options], userInterfaceStyle: getDialogStyle() },
    onSelect,
  );
