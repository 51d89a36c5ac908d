import { PIN_COUNT } from '@/config/phoneVerification';
import { createLocalSlice } from '../kit';

type State = {
  /** With "+1". While it is empty, the customer is asked for it; then for the code. */
  phoneNumber: string;
  verificationCode: string;
  /** Milliseconds since 1970: the last time that a code was sent again. */
  resendTimestamp: number | null;
  resendingAllowed: boolean;
  loading: boolean;
  verificationError: string | null;
};

const initialState: State = {
  phoneNumber: '',
  verificationCode: '',
  resendTimestamp: null,
  resendingAllowed: true,
  loading: false,
  verificationError: null,
};

/** The phone number that is being verified. */
export const phoneCredentials = createLocalSlice('phoneCredentials', {
  initialState,
  actions: {
    setPhoneNumber: (_, phoneNumber: string) => ({ phoneNumber }),
    setVerificationCode: (_, verificationCode: string) => ({ verificationCode }),
    setLoading: (_, loading: boolean) => ({ loading }),
    setResendingAllowed: (_, resendingAllowed: boolean) => ({ resendingAllowed }),
    setResendTimestamp: () => ({ resendTimestamp: Date.now() }),
    setVerificationError: (_, verificationError: string | null) => ({ verificationError }),
    reset: () => initialState,
  },
  selectors: {
    selectPhoneNumber: ({ phoneNumber }) => phoneNumber,
    selectVerificationCode: ({ verificationCode }) => verificationCode,
    selectResendingAllowed: ({ resendingAllowed }) => resendingAllowed,
    selectResendTimestamp: ({ resendTimestamp }) => resendTimestamp,
    selectLoading: ({ loading }) => loading,
    selectVerificationCodeFilled: ({ verificationCode }) => verificationCode.length === PIN_COUNT,
    selectHasVerificationError: ({ verificationError }) => !!verificationError,
    selectPhoneNumberWithoutCountryCode: ({ phoneNumber }) => phoneNumber.replace(/^\+1/, ''),
  },
});
