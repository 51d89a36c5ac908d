import { phoneCredentials } from '@/state/account/phoneCredentials';
import type { Action, AppState } from '@/state/kit';

const RESEND_WAIT = 60_000;

type Store = { getState(): AppState; dispatch(action: Action): unknown };

const { selectResendTimestamp } = phoneCredentials.selectors;
const { setResendingAllowed } = phoneCredentials.creators;

/**
 * Lets no code be sent again for a minute, whatever becomes of the screen. A later resend starts a
 * minute of its own, which this one must not cut short.
 */
export const startResendWait = ({ getState, dispatch }: Store) => {
  const lastResend = selectResendTimestamp(getState());
  dispatch(setResendingAllowed(false));
  setTimeout(() => {
    if (selectResendTimestamp(getState()) === lastResend) {
      dispatch(setResendingAllowed(true));
    }
  }, RESEND_WAIT);
};
