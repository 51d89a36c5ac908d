import { REQUIRED_ERROR } from '@/config/formFields';
import { t } from '@/i18n/t';
import { parseISO, subYears } from './dates';
import { format } from './dateTexts';
import type { Validator } from './validators';

const MIN_AGE = 13;
const MAX_AGE = 123;

const getMinRequiredBirthday = () => subYears(new Date(), MIN_AGE);
const getMaxRequiredBirthday = () => subYears(new Date(), MAX_AGE);

const latestBirthday = getMinRequiredBirthday();
const earliestBirthday = getMaxRequiredBirthday();

export const BIRTHDAY_VALIDATOR: Validator<Date | string> = value => {
  if (value == null) {
    return REQUIRED_ERROR;
  }
  const date = typeof value === 'string' ? parseISO(value) : value;
  if (date > latestBirthday) {
    return t('wizard.birthdayMinAgeError');
  }
  // An unreadable date is neither before nor after another.
  return date >= earliestBirthday ? undefined : t('wizard.birthdayBirthError');
};

/** "07 Mar 1994"; empty without a date. */
export const formatBirthday = (value: Date | string | null | undefined) =>
  value ? format(value, 'dd MMM yyyy') : '';
