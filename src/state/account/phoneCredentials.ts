import { PIN_COUNT } from '@/config/phoneVerification';
import { createLocalSlice, type Epic } from '../kit';

/** Milliseconds until another code may be sent. */
const RESEND_WAIT = 60_000;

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

const slice = createLocalSlice('phoneCredentials', {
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

/**
 * Allows resending again a minute after it was blocked, even if the screen has closed. A later
 * resend starts a minute of its own, which this one must not cut short.
 */
const unblockResending: Epic = {
  type: slice.types.SET_RESENDING_ALLOWED,
  run({ payload: isAllowed }, { getState, dispatch, getSession }) {
    if (isAllowed) {
      return;
    }
    const { selectResendTimestamp } = slice.selectors;
    const lastResend = selectResendTimestamp(getState());
    const timer = setTimeout(() => {
      if (selectResendTimestamp(getState()) === lastResend) {
        dispatch(slice.creators.setResendingAllowed(true));
      }
    }, RESEND_WAIT);
    getSession().addEventListener('abort', () => clearTimeout(timer));
  },
};

/** The phone number that is being verified. */
export const phoneCredentials = { ...slice, epics: [unblockResending] };
