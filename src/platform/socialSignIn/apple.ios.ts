import { t } from '@/i18n/t';
import { getErrorMessage } from '@/utils/errors';
import { fail, getCode } from './failure';
import type { SocialSignIn } from './types';

const CANCELLED = 'ERR_REQUEST_CANCELED';
/** Mostly a phone without an Apple account, or one without two-factor authentication. */
const UNKNOWN = 'ERR_REQUEST_UNKNOWN';

const loadSdk = () =>
  require('expo-apple-authentication') as typeof import('expo-apple-authentication');

export const apple: SocialSignIn['apple'] = {
  async signIn() {
    try {
      const sdk = loadSdk();
      const { EMAIL, FULL_NAME } = sdk.AppleAuthenticationScope;
      const { authorizationCode, user, email, fullName } = await sdk.signInAsync({
        requestedScopes: [EMAIL, FULL_NAME],
      });
      const state = await sdk.getCredentialStateAsync(user);
      if (state !== sdk.AppleAuthenticationCredentialState.AUTHORIZED) {
        return { kind: 'notAuthorized', state: String(state) };
      }
      if (!authorizationCode) {
        throw new Error('Apple gave no authorization code');
      }
      const name = email && {
        name: fullName?.givenName ?? undefined,
        surname: fullName?.familyName ?? undefined,
      };
      return { kind: 'proved', proof: { code: authorizationCode, ...name } };
    } catch (error) {
      const message = getErrorMessage(error);
      switch (getCode(error)) {
        case CANCELLED:
          return { kind: 'cancelled', message };
        case UNKNOWN:
          return { kind: 'failed', message, notice: t('login.appleSignInError') };
        default:
          return fail(error);
      }
    }
  },
  // The phone itself is signed in.
  signOut: async () => {},
};
