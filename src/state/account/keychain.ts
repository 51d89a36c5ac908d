import { createLocalSlice } from '../kit';
import type { Credentials } from './credentials';

type Restored = { email?: string | null; credentials?: Credentials | null };

/**
 * Whether this run of the app knows yet who is signed in. `setKeychain` says it once, at start, and
 * the slices of the customer, the tokens and the intro take from it what is theirs.
 */
export const keychain = createLocalSlice('keychain', {
  initialState: { initialized: false },
  dontResetOnLogoutSuccess: true,
  actions: {
    setKeychain: (_, _restored: Restored) => ({ initialized: true }),
  },
  selectors: {
    selectInitialized: ({ initialized }) => initialized,
  },
});
