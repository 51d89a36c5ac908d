import { StyledModal } from '@/components/StyledModal/StyledModal';
import { useTrackVerifyPhoneLoaded } from '@/hooks/phoneVerification/tracking';
import { useAppSelector } from '@/hooks/store';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { PhoneNumberStep } from './PhoneNumberStep';
import { VerificationCodeStep } from './VerificationCodeStep';

const context = TRACKING_CONTEXT.EDIT_PROFILE;

/** Asks for a phone number, and once a code has been sent there, for the code. */
export default function VerifyPhone() {
  const isNumberStep = !useAppSelector(phoneCredentials.selectors.selectPhoneNumber);
  useTrackVerifyPhoneLoaded({ isEditStep: isNumberStep, context });
  return (
    <StyledModal paddingHorizontal={0} forceHeaderTransparent>
      {isNumberStep ? (
        <PhoneNumberStep context={context} />
      ) : (
        <VerificationCodeStep context={context} />
      )}
    </StyledModal>
  );
}
