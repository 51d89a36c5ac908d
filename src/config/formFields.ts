import { t } from '@/i18n/t';

// The names are the keys of the forms' values. For cards and addresses they are also what the
// payment service and the server read.

export const cardFields = {
  /** As typed, with blanks. */
  number: 'number',
  /** As typed, month and two-digit year; `expMonth` and `expYear` are split from it. */
  expiration: 'expiration',
  cvc: 'cvc',
  zipCode: 'zipCode',
  expMonth: 'expMonth',
  expYear: 'expYear',
} as const;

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

export const addressInitialValues = {
  [addressFields.name]: '',
  [addressFields.surname]: '',
  [addressFields.address1]: '',
  [addressFields.address2]: '',
  [addressFields.city]: '',
  [addressFields.state]: '',
  [addressFields.zipcode]: '',
  [addressFields.instructions]: '',
  [addressFields.phone]: '',
  [addressFields.shipping]: false,
  [addressFields.billing]: false,
};

export const _username = 'username';
export const _email = 'email';
export const _password = 'password';

export const signUpInitialValues = { [_username]: '' };

// Analytics tell what is wrong with a field by comparing its message with these very texts.
export const EMAIL_INVALID_ERROR = t('form.inputInvalid', { inputName: 'email address' });
export const REQUIRED_ERROR = t('form.required');
export const LENGTH_ERROR = t('form.passwordMin');
export const NOT_AVAILABLE_ERROR = t('form.usernameNotAvailable');
