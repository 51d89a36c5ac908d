import { auth } from './account/auth';
import { credentials } from './account/credentials';
import { keychain } from './account/keychain';
import { reviewUpload } from './camera/reviewUpload';
import { productSizeless } from './catalogue/productSizeless';
import { guestProducts } from './closet/guestProducts';
import { productSize } from './closet/productSize';
import { feedSlices } from './feed/slices';
import type { Slice } from './kit';
import { liveViewActivities } from './live/liveViewActivities';
import { explainers } from './onboarding/explainers';
import { intro } from './onboarding/intro';
import { tooltips } from './onboarding/tooltips';
import { wizard } from './onboarding/wizard';
import { post } from './posts/post';
import { shareOrderDismissedList } from './returns/shareOrderDismissedList';
import { storedFeedback } from './returns/storedFeedback';
import { app } from './shell/app';
import { appReview } from './shell/appReview';
import { entityLoadedBatch } from './shell/entityLoadedBatch';
import { gates } from './shell/gates';
import { modal } from './shell/modal';
import { network } from './shell/network';
import { notifications } from './shell/notifications';
import { referral } from './shell/referral';
import { user } from './social/user';

/**
 * In the store from the start: what the first look needs, and every slice that is `persisted`, since
 * nothing may be drawn before those are restored. Only `newOrder` is restored later, as lazy screens
 * alone read it, and they wait for all slices. Any other slice joins when its module first runs, at
 * the latest right after the first look, and catches up on the actions that it missed.
 */
export const startSlices: readonly Slice[] = [
  app,
  appReview,
  auth,
  credentials,
  entityLoadedBatch,
  explainers,
  ...feedSlices,
  intro,
  guestProducts,
  keychain,
  liveViewActivities,
  network,
  post,
  productSize,
  productSizeless,
  gates,
  modal,
  notifications,
  referral,
  reviewUpload,
  shareOrderDismissedList,
  storedFeedback,
  tooltips,
  user,
  wizard,
];
