import type { Slice } from '../kit';
import { explainers } from './explainers';
import { intro } from './intro';
import { quizPreferences } from './quizPreferences';
import { tooltips } from './tooltips';
import { wizard } from './wizard';

export const onboardingSlices: readonly Slice[] = [
  explainers,
  intro,
  quizPreferences,
  tooltips,
  wizard,
];
