import { t } from '@/i18n/t';
import { getErrorMessage } from '@/utils/errors';
import { fail } from './failure';
import type { SocialProvider, TokenProof } from './types';

const PERMISSIONS = ['public_profile', 'email'];

let isInitialized = false;

/** The SDK does not start by itself, and is not started before a customer chooses Facebook. */
const loadSdk = () => {
  const sdk = require('react-native-fbsdk-next') as typeof import('react-native-fbsdk-next');
  if (!isInitialized) {
    sdk.Settings.initializeSDK();
    isInitialized = true;
  }
  return sdk;
};

/** The email address of the account that is logged in, if it has one. */
const getFacebookEmail = () => {
  const { GraphRequest, GraphRequestManager } = loadSdk();
  return new Promise<string | undefined>((resolve, reject) => {
    const request = new GraphRequest('/me?fields=email', {}, (error, result) => {
      if (error) {
        reject(error);
      } else {
        resolve(result?.['email'] as string | undefined);
      }
    });
    new GraphRequestManager().addRequest(request).start();
  });
};

export const facebook: SocialProvider<TokenProof> = {
  async signIn(onReturn) {
    try {
      const { AccessToken, LoginManager } = loadSdk();
      LoginManager.logOut();
      // For Android; iOS knows only this one.
      LoginManager.setLoginBehavior('web_only');
      const { isCancelled } = await LoginManager.logInWithPermissions(PERMISSIONS);
      if (isCancelled) {
        return { kind: 'cancelled' };
      }
      onReturn();
      const token = await AccessToken.getCurrentAccessToken();
      if (!token) {
        // Limited Login, all that iOS grants without leave to track. Our server can't check that.
        const message = 'Facebook gave no access token';
        return { kind: 'failed', message, notice: t('facebookLimitedError') };
      }
      const email = await getFacebookEmail();
      if (!email) {
        const message = t('facebookEmailError');
        return { kind: 'failed', message, notice: message };
      }
      return { kind: 'proved', proof: { email, accessToken: token.accessToken } };
    } catch (error) {
      return fail(error, getErrorMessage(error));
    }
  },

  async signOut() {
    // A login of an earlier run can stay: every sign-in begins by logging out.
    if (!isInitialized) {
      return;
    }
    try {
      loadSdk().LoginManager.logOut();
    } catch {}
  },
};
