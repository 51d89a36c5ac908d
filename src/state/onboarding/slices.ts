import type { Slice } from '../kit';
import { answerQuestion } from './answerQuestion';
import { explainers } from './explainers';
import { intro } from './intro';
import { pendingCosmetics } from './pendingCosmetics';
import { quiz } from './quiz';
import { quizPreferences } from './quizPreferences';
import { sizeMap } from './sizeMap';
import { tooltips } from './tooltips';
import { wizard } from './wizard';

export const onboardingSlices: readonly Slice[] = [
  answerQuestion,
  explainers,
  intro,
  pendingCosmetics,
  quiz,
  quizPreferences,
  sizeMap,
  tooltips,
  wizard,
];
