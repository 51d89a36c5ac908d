import { createLocalSlice } from '../kit';

type Values = { email?: string };

const initialState: { values: Values } = { values: {} };

/** What the customer last asked a new password for: to send the e-mail again, and to sign in after. */
export const forgotPassword = createLocalSlice('forgotPassword', {
  initialState,
  actions: {
    setValues: (_, values: Values) => ({ values }),
    reset: () => initialState,
  },
  selectors: { selectValues: ({ values }) => values },
});
