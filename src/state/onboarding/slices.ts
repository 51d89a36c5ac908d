import type { Slice } from '../kit';
import { quizPreferences } from './quizPreferences';
import { tooltips } from './tooltips';

export const onboardingSlices: readonly Slice[] = [quizPreferences, tooltips];
