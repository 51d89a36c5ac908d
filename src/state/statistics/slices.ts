import type { Slice } from '../kit';
import { entityLoadedBatch } from './entityLoadedBatch';
import {
  brandLoadedStatistics,
  collectionLoadedStatistics,
  itemLoadedStatistics,
} from './requests';

export const statisticsSlices: readonly Slice[] = [
  brandLoadedStatistics,
  collectionLoadedStatistics,
  entityLoadedBatch,
  itemLoadedStatistics,
];
