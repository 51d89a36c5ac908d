import { LENGTH_ERROR } from '@/config/formFields';
import { t } from '@/i18n/t';
import {
  EMAIL_BASE_VALIDATOR,
  hasMinLength,
  inOrder,
  required,
  type Validator,
} from '@/utils/validators';

const MISTYPED = t('form.emailIsNotAllowed');
const MIN_PASSWORD_LENGTH = 6;

/** Existing accounts may have addresses that the sign-up rules refuse. */
export const EMAIL_VALIDATOR: Validator = value => {
  const complaint = EMAIL_BASE_VALIDATOR(value);
  return complaint === MISTYPED ? undefined : complaint;
};

/** For new passwords only: an existing account's may be shorter. */
export const NEW_PASSWORD_VALIDATOR = inOrder(
  required(),
  hasMinLength(MIN_PASSWORD_LENGTH, LENGTH_ERROR),
);
