import type { TokenAnswer } from '@/api/records/account';
import { getIsTimestampExpired } from '@/api/responses';
import { keychain } from '@/platform/keychain';
import { type Action, createLocalSlice, stateActionType } from '../kit';

export type Credentials = {
  access_token: string | null;
  /** Milliseconds since 1970; 0 asks for new tokens before the next request. */
  expiresTs: number;
  /** The refresh token. */
  refresh_token: string | null;
  token_type: string | null;
};

const initialState: Credentials = {
  access_token: null,
  expiresTs: 0,
  refresh_token: null,
  token_type: null,
};

/** The tokens of the signed-in customer. `clear` signs the whole app out. */
export const credentials = createLocalSlice('credentials', {
  initialState,
  // Tokens belong into secure storage. A browser has none, and would sign out at every reload.
  persisted: { except: keychain.isAvailable ? ['access_token', 'refresh_token'] : [] },
  actions: {
    /** Ignored while the stored access token is still valid. */
    setCredentials: ({ expiresTs }, answer: TokenAnswer) =>
      getIsTimestampExpired(expiresTs)
        ? {
            access_token: answer.access_token,
            expiresTs: Date.now() + answer.expires_in,
            refresh_token: answer.refresh_token,
            token_type: answer.token_type,
          }
        : undefined,
    /** For tokens with which nobody has come in: what the guest has done stays. */
    discard: () => initialState,
    revalidateExpiresTs: () => ({ expiresTs: 0 }),
    /** `apiLogoutError`: the server ended the session, not the customer. */
    clear: (_, _why?: { apiLogoutError: true }) => initialState,
  },
  reactions: {
    [stateActionType('keychain', 'setKeychain')]: (
      _,
      { payload }: Action<{ credentials?: Credentials | null }>,
    ) => payload?.credentials ?? initialState,
  },
  selectors: {
    selectAccessToken: ({ access_token }) => access_token,
    selectExpiresTs: ({ expiresTs }) => expiresTs,
    selectRefreshToken: ({ refresh_token }) => refresh_token,
  },
});
