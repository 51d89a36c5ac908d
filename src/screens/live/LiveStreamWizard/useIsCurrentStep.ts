import { useAppSelector } from '@/hooks/core/store';
import { streamWizard } from '@/state/live/streamWizard';
import { getSteps, type Step } from '@/state/live/wizardSteps';

const { selectScheduled, selectStep } = streamWizard.selectors;

/** A page still takes taps while it slides away: a second "Next" would skip the page after it. */
export const useIsCurrentStep = (step: Step) =>
  useAppSelector(state => getSteps(selectScheduled(state))[selectStep(state)] === step);
