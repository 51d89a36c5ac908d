import { createContext, useContext } from 'react';
import type { StepValues } from '@/state/onboarding/wizard';
import type { Form } from '@/ui/Form/createForm';

export const WizardFormContext = createContext<Form<StepValues> | null>(null);

/** The form of the step that is on the screen. */
export function useWizardForm() {
  const form = useContext(WizardFormContext);
  if (!form) {
    throw new Error('A step stands outside of the wizard');
  }
  return form;
}
