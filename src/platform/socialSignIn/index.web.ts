import type { SocialSignIn } from './types';

/** A released page offers e-mail alone. A development build takes `standIns` in place of this. */
export const socialSignIn: SocialSignIn = {};
