import type { User } from '@react-native-google-signin/google-signin';
import { Config, IS_ANDROID } from '@/config/build';
import { fail, getCode } from './failure';
import type { SocialProvider, TokenProof } from './types';

/** Android's way to say that its account picker was left. */
const CANCELLED_ON_ANDROID = '16';

let isConfigured = false;

const loadSdk = () => {
  const { GoogleSignin } =
    require('@react-native-google-signin/google-signin') as typeof import('@react-native-google-signin/google-signin');
  if (!isConfigured) {
    GoogleSignin.configure({
      webClientId: Config.GOOGLE_CLIENT_ID,
      iosClientId: Config.GOOGLE_IOS_CLIENT_ID,
    });
    isConfigured = true;
  }
  return GoogleSignin;
};

type Sdk = ReturnType<typeof loadSdk>;

/** Nothing when the customer left the picker. */
const pickAccount = async (sdk: Sdk) => (await sdk.signIn()).data;

/** Nothing when Google no longer gives tokens for this sign-in. */
const getFreshToken = async (sdk: Sdk, { idToken }: User) => {
  if (!idToken) {
    return null;
  }
  await sdk.clearCachedAccessToken(idToken);
  // On Android `getTokens` repeats the id token of the last sign-in, which lasts for an hour. Only
  // signing in renews it.
  if (IS_ANDROID) {
    return (await sdk.signInSilently()).data?.idToken;
  }
  return (await sdk.getTokens()).idToken;
};

const signOut = async () => {
  try {
    await loadSdk().signOut();
  } catch {}
};

const giveUp = () => {
  void signOut();
  return { kind: 'cancelled', message: 'cancelled' } as const;
};

export const google: SocialProvider<TokenProof> = {
  async signIn(onReturn) {
    try {
      const sdk = loadSdk();
      await sdk.hasPlayServices({ showPlayServicesUpdateDialog: true });
      const known = sdk.getCurrentUser() ?? (await pickAccount(sdk));
      if (!known) {
        return giveUp();
      }
      onReturn();
      const fresh = await getFreshToken(sdk, known);
      if (fresh) {
        return { kind: 'proved', proof: { email: known.user.email, accessToken: fresh } };
      }
      await sdk.signOut();
      const again = await pickAccount(sdk);
      if (!again) {
        return giveUp();
      }
      if (!again.idToken) {
        throw new Error('Google gave no id token');
      }
      return { kind: 'proved', proof: { email: again.user.email, accessToken: again.idToken } };
    } catch (error) {
      void signOut();
      const failure = fail(error);
      return IS_ANDROID && getCode(error) === CANCELLED_ON_ANDROID
        ? { ...failure, unexpected: undefined }
        : failure;
    }
  },
  signOut,
};
