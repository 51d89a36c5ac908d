import { TRACKING_ENABLED } from '@/config/build';
import { EMAIL_INVALID_ERROR, NOT_AVAILABLE_ERROR, REQUIRED_ERROR } from '@/config/formFields';
import { analyticsClient } from './client';
import { BOOL_MAPPING, VALIDATION_ERRORS } from './eventValues';
import { promptly } from './promptly';

const { NONE, INVALID, NOT_FILLED, NOT_AVAILABLE, TOO_SHORT } = VALIDATION_ERRORS;

type ValidationError = (typeof VALIDATION_ERRORS)[keyof typeof VALIDATION_ERRORS];

const isValidated = (error: ValidationError) => BOOL_MAPPING[`${error === NONE}`];

/** What is wrong with a field, told from the message that the form shows under it. */
function nameError(message: string | undefined): ValidationError {
  switch (message) {
    case undefined:
    case '':
      return NONE;
    case REQUIRED_ERROR:
      return NOT_FILLED;
    case EMAIL_INVALID_ERROR:
      return INVALID;
    case NOT_AVAILABLE_ERROR:
      return NOT_AVAILABLE;
    default:
      return TOO_SHORT;
  }
}

/** Properties of the sign-up events. */
export const trackHelpers = {
  formatRegisterData: ({ email, username }: { email: string; username: string }) => ({
    email,
    name: username,
    validationErrorCount: 0,
    nameValidationError: NONE,
    emailValidationError: NONE,
    passwordValidationError: NONE,
  }),

  /** @param message the server's text, which names the fields that it refused */
  formatRegisterError(message: string) {
    const errorOf = (field: string) => (message.includes(field) ? INVALID : NONE);
    const errors = {
      nameValidationError: errorOf('name'),
      emailValidationError: errorOf('email'),
      passwordValidationError: errorOf('password'),
    };
    const validationErrorCount = Object.values(errors).filter(error => error === INVALID).length;
    return { ...errors, validationErrorCount };
  },

  /** @param messages the form's message for each field that has one */
  formatRegisterErrors(messages: { readonly [field: string]: string | undefined }) {
    const name = nameError(messages.username);
    const email = nameError(messages.email);
    const password = nameError(messages.password);
    return {
      validationErrorCount: Object.keys(messages).length,
      nameValidationError: name,
      emailValidationError: email,
      passwordValidationError: password,
      nameValidated: isValidated(name),
      emailValidated: isValidated(email),
      passwordValidated: isValidated(password),
    };
  },

  isValidated,

  /** Sign-in sends it along, so that the service can tell what the guest did before. */
  getAnonymousId: async (): Promise<string | undefined> =>
    TRACKING_ENABLED ? promptly(analyticsClient.getAnonymousId()) : undefined,
};
