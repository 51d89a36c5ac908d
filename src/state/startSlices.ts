import { auth } from './account/auth';
import { credentials } from './account/credentials';
import { keychain } from './account/keychain';
import { app } from './app/app';
import { network } from './app/network';
import { productSizeless } from './catalogue/productSizeless';
import { productSize } from './closet/productSize';
import { feedSlices } from './feed/slices';
import type { Slice } from './kit';
import { post } from './posts/post';
import { shellSlices } from './shell/slices';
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
  keychain,
  network,
  post,
  productSize,
  productSizeless,
  ...shellSlices,
  user,
];
