import type { SocialSignIn } from './types';

/** Only Apple's own phones offer it. */
export const apple: SocialSignIn['apple'] = undefined;
