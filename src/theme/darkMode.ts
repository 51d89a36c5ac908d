import { t } from '@/i18n/t';

export const ON = 'On';
export const OFF = 'Off';
/** Follows the device. */
export const SYSTEM = 'System';

/** The choices in the order in which the settings list them. */
export const DARK_MODE_LABELS = {
  [ON]: t('darkMode.on'),
  [OFF]: t('darkMode.off'),
  [SYSTEM]: t('darkMode.system'),
};
