import { useState } from 'react';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useActions, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useFetchSizeMap } from '@/hooks/onboarding/sizeMap';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { wizard } from '@/state/onboarding/wizard';
import { trackLoaded } from './tracking';
import { WizardForm } from './WizardForm';

const { selectFirstUnseenStep, selectUnseenSteps } = wizard.selectors;

/** Completes a profile before the first order, from the first step that it lacks. */
export default function Wizard() {
  const getState = useGetState();
  const close = useCloseScreen();
  const [setStep, reset, forgetCode] = useActions([
    wizard.creators.setStep,
    wizard.creators.reset,
    phoneCredentials.creators.reset,
  ]);
  // Until then the store may hold the step at which the app was last killed.
  const [hasStarted, setHasStarted] = useState(false);
  useFetchSizeMap();

  useMountEffect(() => {
    const firstStep = selectFirstUnseenStep(getState());
    // What the profile has by now may be newer than what was typed for it in an earlier visit.
    reset(selectUnseenSteps(getState()));
    forgetCode();
    trackLoaded(firstStep);
    if (firstStep) {
      setStep(firstStep);
      setHasStarted(true);
    } else {
      close();
    }
    return () => reset(selectUnseenSteps(getState()).filter(step => step === firstStep));
  });

  return hasStarted ? <WizardForm /> : null;
}
