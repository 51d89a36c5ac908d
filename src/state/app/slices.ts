import type { Slice } from '../kit';
import { app } from './app';
import { appReview } from './appReview';
import { config } from './config';
import { network } from './network';
import { updateMobile } from './updateMobile';

export const appSlices: readonly Slice[] = [app, appReview, config, network, updateMobile];
