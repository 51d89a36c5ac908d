import { ActionSheetIOS } from 'react-native';
import type { ShowActionSheet } from './types';

export const showActionSheet: ShowActionSheet = ({ options, ...sheet }, onSelect) =>
  ActionSheetIOS.showActionSheetWithOptions({ ...sheet, options: [...options] }, onSelect);
