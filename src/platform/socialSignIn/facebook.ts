import { t } from '@/i18n/t';
import { getErrorMessage } from '@/utils/errors';
import { fail } from './failure';
import type { SocialProvider, TokenProof } from './types';

const PERMISSIONS = ['public_profile', 'email'];

const loadKit = () =>
  require('react-native-fbsdk-next') as typeof import('react-native-fbsdk-next');

/** Of the account that is logged in. Some have none: those give nothing. */
const getFacebookEmail = () => {
  const { GraphRequest, GraphRequestManager } = loadKit();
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
      const { AccessToken, LoginManager } = loadKit();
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
        throw new Error('Facebook gave no access token');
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
    try {
      loadKit().LoginManager.logOut();
    } catch {}
  },
};
