import type { Slice } from '../kit';
import { liveFeedButton } from './liveFeedButton';
import { liveGroup } from './liveGroup';
import { liveNotifyShared } from './liveNotifyShared';

export const liveSlices: readonly Slice[] = [liveFeedButton, liveGroup, liveNotifyShared];
