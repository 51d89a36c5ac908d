import type { Slice } from '../kit';
import { tooltips } from './tooltips';

export const onboardingSlices: readonly Slice[] = [tooltips];
