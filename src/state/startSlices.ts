import { auth } from './account/auth';
import { credentials } from './account/credentials';
import { keychain } from './account/keychain';
import { productSizeless } from './catalogue/productSizeless';
import { productSize } from './closet/productSize';
import { feedSlices } from './feed/slices';
import type { Slice } from './kit';
import { intro } from './onboarding/intro';
import { post } from './posts/post';
import { app } from './shell/app';
import { gates } from './shell/gates';
import { modal } from './shell/modal';
import { network } from './shell/network';
import { notifications } from './shell/notifications';
import { referral } from './shell/referral';
import { user } from './social/user';

/**
 * What the first look needs: who is there, the feed, and the tables that its records go into. The
 * others join the store right after it, before anything that uses them is drawn.
 */
export const startSlices: readonly Slice[] = [
  app,
  auth,
  credentials,
  ...feedSlices,
  intro,
  keychain,
  network,
  post,
  productSize,
  productSizeless,
  gates,
  modal,
  notifications,
  referral,
  user,
];
