/*
 * Asks for the height in inches or centimetres and draws its own container to control the Next
 * button.
 */
import { HeightField } from '@/components/onboarding/measurements/HeightField';
import { IN_UNIT } from '@/state/account/measurements';
import { useFormState } from '@/ui/Form/useForm';
import { useWizardForm } from '../formContext';
import { WizardStepContainer } from '../WizardLayout';

export function HeightStep() {
  const form = useWizardForm();
  // Always a boolean, so it replaces the footer's own check: here neither blank nor failing fields
  // disable Next, only this status does.
  const isOutOfRange = useFormState(form, ({ status }) => !!status.isInvalid);
  const isInInches = useFormState(form, ({ values }) => values.heightUnit === IN_UNIT);
  return (
    <WizardStepContainer nextButtonDisabled={isOutOfRange}>
      <HeightField form={form} isHeightInInches={isInInches} autoFocus displayScreenError />
    </WizardStepContainer>
  );
}
