/*
 * Asks for the code that was sent to the phone, checks it and moves the wizard on. The code lives
 * in the phoneCredentials state, not in the wizard's form: the input gets no props, and the step
 * reads from that state whether the code is filled, being checked or refused. The step therefore
 * sets all three footer props itself, and the footer's form defaults don't apply.
 */
import { StyleSheet } from 'react-native';
import { VerificationCodeInput } from '@/components/account/VerificationCodeInput/VerificationCodeInput';
import { useResendVerificationCode } from '@/hooks/account/phoneVerification/sendCode';
import { useTrackVerifyPhoneLoaded } from '@/hooks/account/phoneVerification/tracking';
import { useValidatePhoneCredentials } from '@/hooks/account/phoneVerification/useValidatePhoneCredentials';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { formatPhoneNumber } from '@/ui/PhoneInput/phoneNumbers';
import { Info, Title } from '@/ui/Text/Text';
import { useGoToNextStep } from '../moves';
import { WizardStepContainer } from '../WizardLayout';

const context = TRACKING_CONTEXT.WIZARD;
const phone = phoneCredentials.selectors;

export function VerifyPhoneStep() {
  useTrackVerifyPhoneLoaded({ context });
  const resend = useResendVerificationCode({ context });
  // The callback remembers the step it was rendered for, so a check that ends after the customer
  // has gone back doesn't move the wizard.
  const check = useValidatePhoneCredentials(useGoToNextStep(), context);
  // Kept unformatted in the state; the formatting is for display only.
  const phoneNumber = useAppSelector(phone.selectPhoneNumber);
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

/**
 * Subscribes to the error by itself, so a change of the error alone doesn't re-render the whole
 * step. The alert role lets screen readers announce the text when it appears.
 */
function VerificationErrorText() {
  return useAppSelector(phone.selectHasVerificationError) ? (
    <Info role="alert" style={styles.error}>
      {t('wizard.verificationError')}
    </Info>
  ) : null;
}

const styles = StyleSheet.create({
  resend: { alignSelf: 'center', marginTop: 16, marginBottom: 32 },
  error: { marginTop: 16, color: COLORS.primary },
});
