import { useTrackVerifyPhoneLoaded } from '@/hooks/account/phoneVerification/tracking';
import { useAppSelector } from '@/hooks/core/store';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { StyledModal } from '@/ui/StyledModal/StyledModal';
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
