import { Config, IS_IOS } from '@/config/build';
import { apple } from './apple';
import { facebook } from './facebook';
import { google } from './google';
import type { SocialSignIn } from './types';

const hasGoogle = Config.GOOGLE_CLIENT_ID && (!IS_IOS || Config.GOOGLE_IOS_CLIENT_ID);

/** The services at which this build has an account. Each one's SDK loads when it is first used. */
export const socialSignIn: SocialSignIn = {
  apple,
  google: hasGoogle ? google : undefined,
  facebook: Config.FACEBOOK_APP_ID ? facebook : undefined,
};
