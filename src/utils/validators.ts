import { EMAIL_INVALID_ERROR, REQUIRED_ERROR } from '@/config/formFields';
import { t } from '@/i18n/t';
import { type CardDetails, getUnmaskedLength } from './masks';

/** Says what is wrong with a field's value, or nothing. */
export type Validator<Value = string> = (value: Value | null | undefined) => string | undefined;

const USERNAME_MIN_LENGTH = 4;
const USERNAME_MAX_LENGTH = 20;
export const LENGTH_ZIP_CODE = 5;
/** The only country that phone numbers come from. */
export const PHONE_NUMBER_PREFIX = '+1';

const USERNAME_REGEX = /^(?!.*\.\.)(?!.*\.$)[^\W][\w.]{0,19}$/;
const INSTAGRAM_USERNAME_REGEX = /^(?!.*\.\.)(?!.*\.$)[^\W][\w.]{0,29}$/;
const TIKTOK_USERNAME_REGEX = /^(?!.*\.\.)(?!.*\.$)[^\W][\w.]{2,24}$/;
/** Refuses whatever ends in "con" or "ney", mostly mistyped ".com" and ".net". */
const ALLOWED_EMAILS_REGEX = /^((?!con$|ney$).)*$/;
const ALLOWED_PHONE_NUM_REGEX = /\d{10}/;
export const ZIP_CODE_REGEX = /(^\d{5}$)|(^\d{5}-\d{4}$)/;
/** The number of a flat, with letters behind it at most. */
const APT_REG_EXP = /\d{1,3}[a-zA-Z]{0,}$/;

const EMAIL_REGEX = /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/;
const STREET_REGEX = /^[a-zA-Z0-9., -]*$/;
const TWO_WORDS_REGEX = /\S\s+\S/;

/** The first error counts. */
export function inOrder<Value = string>(...validators: readonly Validator<Value>[]) {
  return (value: Value | null | undefined): string | undefined => {
    for (const validate of validators) {
      const error = validate(value);
      if (error) {
        return error;
      }
    }
    return undefined;
  };
}

export function required(message = REQUIRED_ERROR): Validator<unknown> {
  return value => (value == null || value === '' ? message : undefined);
}

/** A missing value passes; the empty text is judged like any other. */
function matches(regex: RegExp, message: string): Validator {
  return value => (value == null || regex.test(value) ? undefined : message);
}

/** A missing value passes; the empty text is judged like any other. */
export function hasMinLength(length: number, message: string): Validator {
  return value => (value == null || value.length >= length ? undefined : message);
}

/** Lets a field be empty. */
export function ifFilled(validate: Validator): Validator {
  return value => (value ? validate(value) : undefined);
}

const inputInvalid = (inputName: string) => t('form.inputInvalid', { inputName });

const checkUsername = inOrder(
  required(),
  hasMinLength(USERNAME_MIN_LENGTH, t('form.usernameMin', { length: USERNAME_MIN_LENGTH })),
  matches(
    new RegExp(`^[^]{0,${USERNAME_MAX_LENGTH}}$`),
    t('form.usernameMax', { length: USERNAME_MAX_LENGTH }),
  ),
  matches(USERNAME_REGEX, t('form.usernameInvalid')),
);
/** Blanks around the name don't count. */
export const USERNAME_VALIDATOR: Validator = value => checkUsername(value?.trim());

export const EMAIL_BASE_VALIDATOR = inOrder(
  ifFilled(matches(EMAIL_REGEX, EMAIL_INVALID_ERROR)),
  matches(ALLOWED_EMAILS_REGEX, t('form.emailIsNotAllowed')),
  required(),
);

/** The flat may be left out, and blanks around it don't count. */
export const APT_VALIDATOR: Validator = value =>
  ifFilled(matches(APT_REG_EXP, t('form.aptInvalid')))(value?.trim());

/** The number may be left out; forms that need it say so first. */
export const PHONE_NUM_VALIDATOR = ifFilled(
  matches(ALLOWED_PHONE_NUM_REGEX, inputInvalid('phone number')),
);

export const ZIP_CODE_VALIDATOR = inOrder(
  required(t('form.zipCodeRequired')),
  matches(ZIP_CODE_REGEX, inputInvalid('zip code')),
);

export const AREA_VALIDATOR = inOrder(
  matches(STREET_REGEX, inputInvalid('Street address')),
  required(t('form.fieldRequired', { field: 'Street address' })),
);

export const FULLNAME_VALIDATOR: Validator = value =>
  TWO_WORDS_REGEX.test(value ?? '') ? undefined : t('form.fullNameRequired');

/** Blanks around the name don't count. */
const hasTwoCharacters =
  (message: string): Validator =>
  value =>
    (value ?? '').trim().length >= 2 ? undefined : message;

export const FIRST_NAME_VALIDATOR = hasTwoCharacters(t('form.firstNameRequired'));
export const LAST_NAME_VALIDATOR = hasTwoCharacters(t('form.lastNameRequired'));

export const INSTAGRAM_VALIDATOR = ifFilled(
  matches(INSTAGRAM_USERNAME_REGEX, t('editProfile.socialsUserError')),
);
export const TIKTOK_VALIDATOR = ifFilled(
  matches(TIKTOK_USERNAME_REGEX, t('editProfile.socialsUserError')),
);

export const CARD_NUMBER_VALIDATOR = ({ regex }: CardDetails) =>
  matches(regex, inputInvalid('card number'));

export const CVC_CODE_VALIDATOR = ({ cvcMask }: CardDetails) =>
  hasMinLength(getUnmaskedLength(cvcMask), inputInvalid('CVV'));
