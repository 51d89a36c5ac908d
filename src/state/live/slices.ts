import type { Slice } from '../kit';
import { liveFeedButton } from './liveFeedButton';
import { liveGroup } from './liveGroup';

export const liveSlices: readonly Slice[] = [liveFeedButton, liveGroup];
