import { useStore } from 'react-redux';
import { checkPhoneCredentials } from '@/api/endpoints/account';
import { getIsResponseOk } from '@/api/responses';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import type { Action, AppState } from '@/state/kit';
import { showNotice } from '@/state/shell/notifications';
import { getErrorMessage } from '@/utils/errors';
import { useVerifyPhoneTracking } from './tracking';

const { selectPhoneNumber, selectVerificationCode } = phoneCredentials.selectors;
const { setLoading, setVerificationError } = phoneCredentials.creators;

/** Has the server compare the typed code with the one that it texted. */
export const useValidatePhoneCredentials = (onSuccess: () => void, context: string) => {
  const { dispatch } = useStore<AppState, Action>();
  const phoneNumber = useAppSelector(selectPhoneNumber);
  const verificationCode = useAppSelector(selectVerificationCode);
  const { trackVerifyTapped, trackSuccess, trackFailure } = useVerifyPhoneTracking(context);

  return useDebounceCallback(async () => {
    dispatch(setLoading(true));
    const response = await checkPhoneCredentials({ phoneNumber, verificationCode });
    dispatch(setLoading(false));
    trackVerifyTapped();
    if (getIsResponseOk(response)) {
      dispatch(auth.creators.fetch());
      onSuccess();
      trackSuccess();
      dispatch(showNotice({ title: t('verifyPhone.verifiedMessage') }));
    } else {
      const error = getErrorMessage(response);
      trackFailure({ error });
      dispatch(setVerificationError(error));
    }
  }, [phoneNumber, verificationCode]);
};
