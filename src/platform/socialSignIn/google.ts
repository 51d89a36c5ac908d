import type { User } from '@react-native-google-signin/google-signin';
import { Config, IS_ANDROID } from '@/config/build';
import { fail, getCode } from './failure';
import type { SocialProvider, TokenProof } from './types';

/** Android's way to say that its account picker was left. */
const CANCELLED_ON_ANDROID = '16';

let isConfigured = false;

const loadKit = () => {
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

type Kit = ReturnType<typeof loadKit>;

/** Nothing when the customer left the picker. */
const pickAccount = async (kit: Kit) => (await kit.signIn()).data;

/** Nothing when Google no longer gives tokens for this sign-in. */
const getFreshToken = async (kit: Kit, { idToken }: User) => {
  if (!idToken) {
    return null;
  }
  await kit.clearCachedAccessToken(idToken);
  return (await kit.getTokens()).idToken;
};

const signOut = async () => {
  try {
    await loadKit().signOut();
  } catch {}
};

const giveUp = () => {
  void signOut();
  return { kind: 'cancelled', message: 'cancelled' } as const;
};

export const google: SocialProvider<TokenProof> = {
  async signIn(onReturn) {
    try {
      const kit = loadKit();
      await kit.hasPlayServices({ showPlayServicesUpdateDialog: true });
      const known = kit.getCurrentUser() ?? (await pickAccount(kit));
      if (!known) {
        return giveUp();
      }
      onReturn();
      const fresh = await getFreshToken(kit, known);
      if (fresh) {
        return { kind: 'proved', proof: { email: known.user.email, accessToken: fresh } };
      }
      await kit.signOut();
      const again = await pickAccount(kit);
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
