import type { Slice } from '../kit';
import { liveFeedButton } from './liveFeedButton';
import { liveGroup } from './liveGroup';
import { liveNotifyShared } from './liveNotifyShared';
import { liveViewActivities, liveViewStatistics } from './liveViewActivities';

export const liveSlices: readonly Slice[] = [
  liveFeedButton,
  liveGroup,
  liveNotifyShared,
  liveViewActivities,
  liveViewStatistics,
];
