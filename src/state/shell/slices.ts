import type { Slice } from '../kit';
import { app } from './app';
import { appReview } from './appReview';
import { config } from './config';
import { entityLoadedBatch } from './entityLoadedBatch';
import { gates } from './gates';
import {
  brandLoadedStatistics,
  collectionLoadedStatistics,
  itemLoadedStatistics,
} from './loadedStatistics';
import { modal } from './modal';
import { network } from './network';
import { notifications } from './notifications';
import { referral } from './referral';
import { updateMobile } from './updateMobile';

export const shellSlices: readonly Slice[] = [
  app,
  appReview,
  brandLoadedStatistics,
  collectionLoadedStatistics,
  config,
  entityLoadedBatch,
  gates,
  itemLoadedStatistics,
  modal,
  network,
  notifications,
  referral,
  updateMobile,
];
