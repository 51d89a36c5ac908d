import { useDispatch } from 'react-redux';
import { useSend } from '@/hooks/core/send';
import { useGetState } from '@/hooks/core/store';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { phoneVerification } from '@/state/account/phoneVerification';
import { showNotice } from '@/state/shell/notifications';
import { getErrorMessage } from '@/utils/errors';
import { PHONE_NUMBER_PREFIX } from '@/utils/validators';
import { useCodeSentTracking } from './tracking';

const { selectPhoneNumber, selectResendingAllowed } = phoneCredentials.selectors;
const {
  setLoading,
  setPhoneNumber,
  setResendingAllowed,
  setResendTimestamp,
  setVerificationCode,
  setVerificationError,
} = phoneCredentials.creators;

/** What a form with one phone number holds: the ten digits, without "+1". */
export type PhoneValues = { phoneNumber: string };
type PhoneForm = { setError(field: 'phoneNumber', message: string): void };

type SendOptions = { context: string; handleSuccess?: () => void };

/** The submit handler of the form that asks for the number: has a code texted to it. */
export const useSendVerificationCode = ({ context, handleSuccess }: SendOptions) => {
  const dispatch = useDispatch();
  const send = useSend(phoneVerification.creators.fetch);
  const { trackCodeSentSuccess, trackCodeSentFailure } = useCodeSentTracking({ context });

  return async ({ phoneNumber: typed }: PhoneValues, form: PhoneForm) => {
    const phoneNumber = typed.startsWith(PHONE_NUMBER_PREFIX)
      ? typed
      : `${PHONE_NUMBER_PREFIX}${typed}`;
    dispatch(setLoading(true));
    const outcome = await send({ data: phoneNumber });
    dispatch(setLoading(false));
    if (outcome.kind === 'done') {
      trackCodeSentSuccess();
      dispatch(setPhoneNumber(phoneNumber));
      dispatch(setVerificationCode(''));
      dispatch(setVerificationError(null));
      handleSuccess?.();
    } else if (outcome.kind === 'failed') {
      const message = getErrorMessage(outcome.failure);
      trackCodeSentFailure({ error: message });
      form.setError('phoneNumber', message);
      dispatch(showNotice({ title: message }));
      dispatch(setResendingAllowed(false));
    }
  };
};

/** Has another code texted to the same number, at most once a minute. */
export const useResendVerificationCode = ({ context }: { context: string }) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const send = useSend(phoneVerification.creators.fetch);
  const { trackCodeSentSuccess, trackCodeSentFailure } = useCodeSentTracking({
    context,
    resend: true,
  });

  return async () => {
    const phoneNumber = selectPhoneNumber(getState());
    if (!phoneNumber || !selectResendingAllowed(getState())) {
      return;
    }
    dispatch(setVerificationCode(''));
    dispatch(setVerificationError(null));
    dispatch(setResendTimestamp());
    dispatch(setResendingAllowed(false));
    const outcome = await send({ data: phoneNumber });
    if (outcome.kind === 'done') {
      trackCodeSentSuccess();
    } else if (outcome.kind === 'failed') {
      dispatch(showNotice({ title: getErrorMessage(outcome.failure) }));
      trackCodeSentFailure({ error: (outcome.failure as { error?: unknown }).error });
    }
  };
};
