/*
 * Renders the wizard's current step inside a header and a shared layout. The store decides the
 * step; the step picks the title, the component and the validation rules from tables, and its form
 * is handed down by context, so the header buttons and the step's fields can work on the same one.
 */
import { useState } from 'react';
import { useAppSelector } from '@/hooks/core/store';
import type { WizardStep } from '@/state/account/wizardSteps';
import { type StepValues, wizard } from '@/state/onboarding/wizard';
import { createForm, type FormOptions } from '@/ui/Form/createForm';
import { useRefill } from '@/ui/Form/useForm';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { WizardFormContext } from './formContext';
import { FORMS } from './forms';
import { WizardBackButton, WizardExitButton } from './headerButtons';
import { STEPS } from './steps/table';
import { useFormSubmit } from './useFormSubmit';
import { WizardLayout } from './WizardLayout';

const { selectStep, selectStepValues, selectStepProgress } = wizard.selectors;

export function WizardForm() {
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

/** Each step has a form of its own, so its fields never see the values of the step before. */
function useStepForm(step: WizardStep | null) {
  const options: FormOptions<StepValues> = {
    initialValues: useAppSelector(selectStepValues),
    rules: step ? FORMS[step]?.schema : undefined,
    validateOnMount: true,
    onSubmit: useFormSubmit(),
  };
  // Reads the options of the current render, so a new form starts with the values and rules of the
  // step it is made for.
  const begin = () => ({ step, form: createForm(options) });
  const [held, setHeld] = useState(begin);
  // Same step: the form lives on and only takes the latest rules and submit handler, which change
  // between renders.
  if (held.step === step) {
    held.form.configure(options);
  } else {
    // Setting state during render makes React drop this pass and render again at once, before the
    // children, so no field appears with the old step's form.
    setHeld(begin());
  }
  // Called outside the branches, as hooks must run in the same order in every render. It passes on
  // initial values that change while the step stays, such as after a profile update.
  useRefill(held.form, options.initialValues);
  return held.form;
}

function WizardCurrentStep({ step }: { step: WizardStep | null }) {
  // Without a step, as after the end, the layout stays and its content is empty.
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
