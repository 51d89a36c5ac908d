import { showDialog } from './showDialog.web';
import type { PresentAlert } from './types';

export const presentAlert: PresentAlert = dialog => showDialog('alert', dialog);
