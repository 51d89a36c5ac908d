import { t } from '@/i18n/t';
import { EMAIL_BASE_VALIDATOR, type Validator } from '@/utils/validators';

const MISTYPED = t('form.emailIsNotAllowed');

/** Who signs in may have an address that no new customer may choose. */
export const EMAIL_VALIDATOR: Validator = value => {
  const complaint = EMAIL_BASE_VALIDATOR(value);
  return complaint === MISTYPED ? undefined : complaint;
};
