import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { phoneVerification } from '@/state/account/phoneVerification';
import type { Action, AppState } from '@/state/kit';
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
  const store = useStore<AppState, Action>();
  const { trackCodeSentSuccess, trackCodeSentFailure } = useCodeSentTracking({ context });

  return ({ phoneNumber: typed }: PhoneValues, form: PhoneForm) =>
    new Promise<void>(resolve => {
      const { dispatch } = store;
      const phoneNumber = typed.startsWith(PHONE_NUMBER_PREFIX)
        ? typed
        : `${PHONE_NUMBER_PREFIX}${typed}`;
      const onSuccess = () => {
        trackCodeSentSuccess();
        dispatch(setPhoneNumber(phoneNumber));
        dispatch(setVerificationCode(''));
        dispatch(setVerificationError(null));
        dispatch(setLoading(false));
        handleSuccess?.();
        resolve();
      };
      const onError = (failure: unknown) => {
        const message = getErrorMessage(failure);
        trackCodeSentFailure({ error: message });
        form.setError('phoneNumber', message);
        dispatch(showNotice({ title: message }));
        dispatch(phoneVerification.creators.reset());
        dispatch(setLoading(false));
        dispatch(setResendingAllowed(false));
        resolve();
      };
      dispatch(setLoading(true));
      dispatch(phoneVerification.creators.fetch({ data: phoneNumber, onSuccess, onError }));
    });
};

/** Tells the customer of every code that could not be sent. */
const useShowVerificationErrors = (onFailure?: (failure: unknown) => void) => {
  const { dispatch } = useStore<AppState, Action>();
  const error = useAppSelector(phoneVerification.selectors.selectError);
  const showFailure = useEvent(() => {
    dispatch(showNotice({ title: getErrorMessage(error) }));
    dispatch(phoneVerification.creators.reset());
    onFailure?.(error);
  });
  useEffect(() => {
    if (error) {
      showFailure();
    }
  }, [error]);
};

/** Has another code texted to the same number, at most once a minute. */
export const useResendVerificationCode = ({ context }: { context: string }) => {
  const store = useStore<AppState, Action>();
  const { trackCodeSentSuccess, trackCodeSentFailure } = useCodeSentTracking({
    context,
    resend: true,
  });
  useShowVerificationErrors(failure =>
    trackCodeSentFailure({ error: (failure as { error?: unknown }).error }),
  );

  return () => {
    const { getState, dispatch } = store;
    const phoneNumber = selectPhoneNumber(getState());
    if (!phoneNumber || !selectResendingAllowed(getState())) {
      return;
    }
    dispatch(setVerificationCode(''));
    dispatch(setVerificationError(null));
    dispatch(setResendTimestamp());
    dispatch(setResendingAllowed(false));
    const { fetch } = phoneVerification.creators;
    dispatch(fetch({ data: phoneNumber, onSuccess: trackCodeSentSuccess }));
  };
};
