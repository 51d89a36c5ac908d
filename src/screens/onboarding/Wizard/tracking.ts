/*
 * Reports the wizard's progress to analytics. Loading and saving are plain functions, while the
 * hooks read the current step from the store and return a callback to be called at the moment of
 * the event. `useTrackNextStep` also compares what was submitted with the values that the step
 * began with.
 */
import { useEffect, useRef } from 'react';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { trackAddAddress } from '@/hooks/onboarding/addressTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { VERIFY_ADDRESS_STEP, type WizardStep } from '@/state/account/wizardSteps';
import { type StepValues, wizard } from '@/state/onboarding/wizard';
import { isEquals } from '@/utils/equality';

const { selectStep, selectIsLastStep, selectStepDefaultValues } = wizard.selectors;

export const trackLoaded = (step: WizardStep | undefined) =>
  track(ACTION_NAMES.WIZARD_LOADED, { step });

export const trackSaved = () => track(ACTION_NAMES.WIZARD_SAVED);

export function useTrackBack() {
  const step = useAppSelector(selectStep);
  return () => track(ACTION_NAMES.WIZARD_BACK, { step });
}

/** Leaving the last step is no abort: the profile is complete by then. */
export function useTrackAborted() {
  const step = useAppSelector(selectStep);
  const isLastStep = useAppSelector(selectIsLastStep);
  return () => {
    if (!isLastStep) {
      track(ACTION_NAMES.WIZARD_ABORTED, { step });
    }
  };
}

export function useTrackNextStep() {
  const getState = useGetState();
  const step = useAppSelector(selectStep);
  // Remembered as the step begins: the defaults change as soon as its values are stored.
  const defaults = useRef<StepValues>({});
  // The effect runs again when the step changes, so each step is compared with its own defaults.
  useEffect(() => {
    defaults.current = selectStepDefaultValues(getState());
  }, [step, getState]);

  return (submitted: StepValues) => {
    // A step that submits nothing is reported with its defaults, and so as unchanged: submitting
    // {} compares the defaults with themselves. The boolean becomes the text key `true` or `false`
    // for `BOOL_MAPPING`.
    const values = Object.keys(submitted).length > 0 ? submitted : defaults.current;
    const changed = BOOL_MAPPING[`${!isEquals(values, defaults.current)}`];
    if (step === VERIFY_ADDRESS_STEP) {
      trackAddAddress(TRACKING_CONTEXT.WIZARD);
    }
    // The step is part of the event's name: `fullName` is sent as `quiz_next_fullName`.
    track(`quiz_next_${step}`, { ...values, changed });
  };
}
