import { sendVerificationCode } from '@/api/endpoints/account';
import { type AppState, makeApiDuck } from '../kit';

const duck = makeApiDuck('phoneVerification', { endpoint: sendVerificationCode });

/** Sends a code to a phone number by SMS. */
export const phoneVerification = {
  ...duck,
  selectors: {
    ...duck.selectors,
    selectIsUnfetched: (state: AppState) =>
      !duck.selectors.selectData(state) && !duck.selectors.selectError(state),
  },
};
