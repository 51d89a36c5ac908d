import type { Slice } from '../kit';
import { intro } from './intro';
import { quizPreferences } from './quizPreferences';
import { tooltips } from './tooltips';
import { wizard } from './wizard';

export const onboardingSlices: readonly Slice[] = [intro, quizPreferences, tooltips, wizard];
