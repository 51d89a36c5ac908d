import { t } from '@/i18n/t';

// The names are the keys of the forms' values. For addresses they are also what the server reads.

export const addressFields = {
  name: 'name',
  surname: 'surname',
  address1: 'area',
  address2: 'street',
  city: 'city',
  state: 'state',
  zipcode: 'postalCode',
  instructions: 'instruction',
  phone: 'phoneNumber',
  shipping: 'shipping',
  billing: 'billing',
  /** Not a value: where the form's status keeps the message of the postal-code check. */
  zipError: 'zipError',
} as const;

const _username = 'username';
/** @public */
export const _email = 'email';
/** @public */
export const _password = 'password';

export const signUpInitialValues = { [_username]: '' };

// Analytics tell what is wrong with a field by comparing its message with these very texts.
export const EMAIL_INVALID_ERROR = t('form.inputInvalid', { inputName: 'email address' });
export const REQUIRED_ERROR = t('form.required');
export const LENGTH_ERROR = t('form.passwordMin');
export const NOT_AVAILABLE_ERROR = t('form.usernameNotAvailable');
