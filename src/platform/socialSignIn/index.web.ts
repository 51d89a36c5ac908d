import type { SocialSignIn } from './types';

/** The browser's release build offers e-mail alone. Development builds use `standIns` instead. */
export const socialSignIn: SocialSignIn = {};
