import type { Slice } from '../kit';
import { liveDelete, liveProducts, liveSchedule } from './hostRequests';
import { liveFeedButton } from './liveFeedButton';
import { liveGroup } from './liveGroup';
import { liveNotifyShared } from './liveNotifyShared';
import { liveViewActivities, liveViewStatistics } from './liveViewActivities';

export const liveSlices: readonly Slice[] = [
  liveDelete,
  liveFeedButton,
  liveGroup,
  liveNotifyShared,
  liveProducts,
  liveSchedule,
  liveViewActivities,
  liveViewStatistics,
];
