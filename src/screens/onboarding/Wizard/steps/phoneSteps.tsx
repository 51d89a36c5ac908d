/*
 * Draws the two steps that verify a phone number: one takes the number and has a code sent, the
 * other takes the code and checks it. The first runs a small form of its own inside the wizard,
 * and submits the wizard's form after the code was sent. The second has no form: number, code,
 * loading and error all come from the store. Both steps draw their own container, because their
 * Next buttons depend on this state.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { VerificationCodeInput } from '@/components/account/VerificationCodeInput/VerificationCodeInput';
import {
  useResendVerificationCode,
  useSendVerificationCode,
} from '@/hooks/account/phoneVerification/sendCode';
import { useTrackVerifyPhoneLoaded } from '@/hooks/account/phoneVerification/tracking';
import { useValidatePhoneCredentials } from '@/hooks/account/phoneVerification/useValidatePhoneCredentials';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { wizard } from '@/state/onboarding/wizard';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { Button } from '@/ui/Button/Button';
import { DarkField } from '@/ui/Field/Field';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { useField, useForm, useFormState } from '@/ui/Form/useForm';
import { Icon } from '@/ui/Icon/Icon';
import { PhoneInput } from '@/ui/PhoneInput/PhoneInput';
import { formatPhoneNumber, phoneValidationSchema } from '@/ui/PhoneInput/phoneNumbers';
import { Info, Title } from '@/ui/Text/Text';
import { useWizardForm } from '../formContext';
import { useGoToNextStep } from '../moves';
import { WizardStepContainer } from '../WizardLayout';
import { useLateFocus } from './useLateFocus';

const context = TRACKING_CONTEXT.WIZARD;
const phone = phoneCredentials.selectors;

/** Has a code texted to the number; the wizard's own form is submitted once that is done. */
export function PhoneNumberStep() {
  // Both phone steps report through this hook; `isEditStep` is what tells entering the number from
  // entering the code.
  useTrackVerifyPhoneLoaded({ isEditStep: true, context });
  const wizardForm = useWizardForm();
  const sentTo = useAppSelector(phone.selectPhoneNumberWithoutCountryCode);
  const typed = useAppSelector(state => wizard.selectors.selectStepValues(state).phoneNumber);
  // A number that a code was sent to wins over one that was merely typed, and an empty text stands
  // in when there is neither. The number is validated on mount, since a prefilled one may be
  // complete already.
  const form = useForm({
    initialValues: { phoneNumber: sentTo || typed || '' },
    rules: phoneValidationSchema,
    validateOnMount: true,
    onSubmit: useSendVerificationCode({ context, handleSuccess: wizardForm.submit }),
  });

  // One field object serves both the subscription below and the input, so they can't drift apart.
  const field = form.field('phoneNumber');
  const phoneNumber = useField(field).value;
  const setStepValues = useAction(wizard.creators.setStepValues);
  // Copies the number into the wizard's values on mount and after each change. It therefore
  // outlives this local form: `typed` above reads it back when the step is mounted again.
  useEffect(() => setStepValues({ phoneNumber }), [phoneNumber, setStepValues]);

  // A number that the server refused may be sent again as it is.
  const isValid = !phoneValidationSchema.phoneNumber(phoneNumber);
  // Next stays busy through two submits in a row: this form's, which sends the code, and the
  // wizard's, which `handleSuccess` starts. With the first flag alone the button could be pressed
  // again while the wizard's form is still saving.
  const isSubmitting = useFormState(form, state => state.isSubmitting);
  const isSaving = useFormState(wizardForm, state => state.isSubmitting);
  const isAllowed = useAppSelector(phone.selectResendingAllowed);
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
 * Stands in the input while the number is valid and nothing is being sent; during sending the
 * loader takes its place. Being declared out here, it is the same component on every render and
 * isn't remounted.
 */
const ValidTick = () => <Icon name="tick" size={24} color={COLORS.darkGreen} />;

/**
 * Reads the error flag itself, so that the step need not subscribe to it. Without an error it
 * renders nothing and takes no room.
 */
function VerificationErrorText() {
  return useAppSelector(phone.selectHasVerificationError) ? (
    <Info role="alert" style={styles.error}>
      {t('wizard.verificationError')}
    </Info>
  ) : null;
}

/**
 * Next runs `check`, which is given the move to the next step as its callback; the wizard's form
 * is not submitted here. `VerificationCodeInput` gets no props: the step learns from the store
 * whether the code is filled in. The selector hooks inside the JSX run on each render and must not
 * be put behind a condition.
 */
export function VerifyPhoneStep() {
  useTrackVerifyPhoneLoaded({ context });
  const resend = useResendVerificationCode({ context });
  const check = useValidatePhoneCredentials(useGoToNextStep(), context);
  const phoneNumber = useAppSelector(phone.selectPhoneNumber);
  // The same flag that blocks Next in the number's step: while it is false, no code can be
  // requested from either place.
  const canResend = useAppSelector(phone.selectResendingAllowed);
  return (
    <WizardStepContainer
      handleSubmit={check}
      nextButtonDisabled={!useAppSelector(phone.selectVerificationCodeFilled)}
      nextButtonLoading={useAppSelector(phone.selectLoading)}
    >
      <Info>{t('wizard.enterCode')}</Info>
      <Title>{formatPhoneNumber(phoneNumber)}</Title>
      <Button
        size="small"
        outline
        fullyDisabled={!canResend}
        onPress={resend}
        style={styles.resend}
      >
        {t('wizard.resend')}
      </Button>
      <VerificationCodeInput />
      <VerificationErrorText />
    </WizardStepContainer>
  );
}

const styles = StyleSheet.create({
  resend: { alignSelf: 'center', marginTop: 16, marginBottom: 32 },
  error: { marginTop: 16, color: COLORS.primary },
});
