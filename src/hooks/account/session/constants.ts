/** Whether an attempt signs in to an account or makes one. */
export const LOGIN_AUTH_TYPE = 'login';
export const REGISTER_AUTH_TYPE = 'register';
export type AuthType = typeof LOGIN_AUTH_TYPE | typeof REGISTER_AUTH_TYPE;

/** E-mail and password. */
export const DEFAULT_PROVIDER = 'direct';
export const GOOGLE_PROVIDER = 'google';
export const FACEBOOK_PROVIDER = 'facebook';
export const APPLE_PROVIDER = 'apple';
export type Provider =
  | typeof DEFAULT_PROVIDER
  | typeof GOOGLE_PROVIDER
  | typeof FACEBOOK_PROVIDER
  | typeof APPLE_PROVIDER;

/** The server knows no verified account with this e-mail. */
const ERROR_UNVERIFIED_NOT_EXISTS = 'A002';
/** The account was never verified, and the password is not its own. */
const ERROR_UNVERIFIED_INVALID_PASS = 'AUTH014';
/** Refusals after which the customer may register instead. */
export const LOGIN_REDIRECT_ERRORS: readonly unknown[] = [
  ERROR_UNVERIFIED_NOT_EXISTS,
  ERROR_UNVERIFIED_INVALID_PASS,
];
