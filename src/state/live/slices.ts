import type { Slice } from '../kit';
import { liveGroup } from './liveGroup';

export const liveSlices: readonly Slice[] = [liveGroup];
