/*
 * Asks for the phone number and has a verification code sent to it. Two forms take part: a local
 * one validates the number and requests the code, and its success handler submits the wizard's
 * form, which moves the wizard along. The number is also copied to the wizard's store as it
 * changes, so it outlives this component.
 */
import { useEffect } from 'react';
import { useSendVerificationCode } from '@/hooks/account/phoneVerification/sendCode';
import { useTrackVerifyPhoneLoaded } from '@/hooks/account/phoneVerification/tracking';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { wizard } from '@/state/onboarding/wizard';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { useField, useForm, useFormState } from '@/ui/Form/useForm';
import { Icon } from '@/ui/Icon/Icon';
import { PhoneInput } from '@/ui/PhoneInput/PhoneInput';
import { phoneValidationSchema } from '@/ui/PhoneInput/phoneNumbers';
import { Info } from '@/ui/Text/Text';
import { useWizardForm } from '../formContext';
import { WizardStepContainer } from '../WizardLayout';
import { useLateFocus } from './useLateFocus';

const context = TRACKING_CONTEXT.WIZARD;
const { selectPhoneNumberWithoutCountryCode, selectResendingAllowed } = phoneCredentials.selectors;

/** Has a code texted to the number; the wizard's own form is submitted once that is done. */
export function PhoneNumberStep() {
  useTrackVerifyPhoneLoaded({ isEditStep: true, context });
  const wizardForm = useWizardForm();
  // The number in the phone credentials goes first, then the one kept by the wizard; a blank falls
  // through to the next.
  const sentTo = useAppSelector(selectPhoneNumberWithoutCountryCode);
  const typed = useAppSelector(state => wizard.selectors.selectStepValues(state).phoneNumber);
  const form = useForm({
    initialValues: { phoneNumber: sentTo || typed || '' },
    rules: phoneValidationSchema,
    validateOnMount: true,
    onSubmit: useSendVerificationCode({ context, handleSuccess: wizardForm.submit }),
  });

  const field = form.field('phoneNumber');
  const phoneNumber = useField(field).value;
  const setStepValues = useAction(wizard.creators.setStepValues);
  // Runs on mount and after each change. The stored values are also what the wizard screen passes
  // to its own form as initial values, so this is how the number gets from the local form to that
  // one.
  useEffect(() => setStepValues({ phoneNumber }), [phoneNumber, setStepValues]);

  // A number that the server refused may be sent again as it is.
  const isValid = !phoneValidationSchema.phoneNumber(phoneNumber);
  // Two stages follow one press: the local form requests the code, then the wizard's form submits.
  // The button shows loading for both, so it can't be pressed again during the second.
  const isSubmitting = useFormState(form, state => state.isSubmitting);
  const isSaving = useFormState(wizardForm, state => state.isSubmitting);
  // While resending is not allowed, Next stays disabled even for a valid number, and the text
  // under the field says why.
  const isAllowed = useAppSelector(selectResendingAllowed);
  return (
    <WizardStepContainer
      handleSubmit={form.submit}
      nextButtonDisabled={!isValid || !isAllowed}
      nextButtonLoading={isSubmitting || isSaving}
    >
      <Form>
        <DarkField label={t('wizard.phoneNumber')}>
          <FormTextField
            field={field}
            innerRef={useLateFocus().input}
            Component={PhoneInput}
            keyboardType="phone-pad"
            hasResetButton
            hasLoader={isValid && isSubmitting}
            RightIcon={isValid && !isSubmitting ? ValidTick : undefined}
            testID={TEST_IDS.phoneInput}
          />
        </DarkField>
      </Form>
      {!isAllowed && <Info>{t('verifyPhone.hasTimeout')}</Info>}
    </WizardStepContainer>
  );
}

/**
 * Defined outside the step so that its identity is stable; a component created during render would
 * be remounted each time.
 */
const ValidTick = () => <Icon name="tick" size={24} color={COLORS.darkGreen} />;
