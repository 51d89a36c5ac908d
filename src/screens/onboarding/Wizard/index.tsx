import { useState } from 'react';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useActions, useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useFetchSizeMap } from '@/hooks/onboarding/sizeMap';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import type { WizardStep } from '@/state/account/wizardSteps';
import { type StepValues, wizard } from '@/state/onboarding/wizard';
import { createForm, type FormOptions } from '@/ui/Form/createForm';
import { useRefill } from '@/ui/Form/useForm';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { WizardFormContext } from './formContext';
import { FORMS } from './forms';
import { WizardBackButton, WizardExitButton } from './headerButtons';
import { STEPS } from './steps/table';
import { trackLoaded } from './tracking';
import { useFormSubmit } from './useFormSubmit';
import { WizardLayout } from './WizardLayout';

const {
  selectFirstUnseenStep,
  selectStep,
  selectStepProgress,
  selectStepValues,
  selectUnseenSteps,
} = wizard.selectors;

/** Each step has a form of its own, so its fields never see the values of the step before. */
function useStepForm(step: WizardStep | null) {
  const options: FormOptions<StepValues> = {
    initialValues: useAppSelector(selectStepValues),
    rules: step ? FORMS[step]?.schema : undefined,
    validateOnMount: true,
    onSubmit: useFormSubmit(),
  };
  const begin = () => ({ step, form: createForm(options) });
  const [held, setHeld] = useState(begin);
  if (held.step === step) {
    held.form.configure(options);
  } else {
    setHeld(begin());
  }
  useRefill(held.form, options.initialValues);
  return held.form;
}

function WizardCurrentStep({ step }: { step: WizardStep | null }) {
  const row = step && STEPS[step];
  return (
    <WizardLayout
      progress={useAppSelector(selectStepProgress)}
      noFooter={row?.noFooter}
      scrollEnabled={!row?.scrollDisabled}
    >
      {row && <row.Component />}
    </WizardLayout>
  );
}

function WizardForm() {
  const step = useAppSelector(selectStep);
  return (
    <WizardFormContext value={useStepForm(step)}>
      <ScreenHeader
        title={step && STEPS[step].title}
        // Both buttons are narrow, and a small phone needs the room for the longest titles.
        titleInset={48}
        headerLeft={WizardBackButton}
        headerRight={WizardExitButton}
      >
        <WizardCurrentStep step={step} />
      </ScreenHeader>
    </WizardFormContext>
  );
}

/** Completes a profile before the first order, from the first step that it lacks. */
export default function Wizard() {
  const getState = useGetState();
  const close = useCloseScreen();
  const [setStep, reset, forgetCode] = useActions([
    wizard.creators.setStep,
    wizard.creators.reset,
    phoneCredentials.creators.reset,
  ]);
  // The step is persisted: the first render may still find the one at which the app was killed.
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
