import { apple } from './apple';
import { facebook } from './facebook';
import { google } from './google';
import type { SocialSignIn } from './types';

/** Each service's kit loads when it is first used. */
export const socialSignIn: SocialSignIn = { apple, google, facebook };
