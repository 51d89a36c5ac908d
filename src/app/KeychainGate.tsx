import { type ReactNode, useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { type Credentials, credentials } from '@/state/account/credentials';
import { keychain } from '@/state/account/keychain';
import { createSecretKeeper, readSecret } from './storedSecret';

/**
 * Draws the app once it is known who is signed in: the store may say so, or else the phone's secure
 * storage, which alone keeps the tokens there. From then on that entry follows the store.
 */
export function KeychainGate({ children }: { children?: ReactNode }) {
  const getState = useGetState();
  const dispatch = useDispatch();
  const isInitialized = useAppSelector(keychain.selectors.selectInitialized);
  const email = useAppSelector(auth.selectors.selectEmail);
  const tokens = useAppSelector(credentials.selectors.selectState);
  const keep = useRef<ReturnType<typeof createSecretKeeper>>(undefined);

  useEffect(() => {
    const restore = async () => {
      const state = getState();
      const storedEmail = auth.selectors.selectEmail(state);
      const storedTokens = credentials.selectors.selectState(state);
      if (storedEmail && storedTokens.access_token) {
        keep.current = createSecretKeeper(null);
        dispatch(keychain.creators.setKeychain({ email: storedEmail, credentials: storedTokens }));
        return;
      }
      const secret = await readSecret();
      keep.current = createSecretKeeper(secret);
      if (storedEmail && storedEmail !== secret?.email) {
        // The stored record and queues belong to a customer who is not the one signed in now.
        dispatch(credentials.creators.clear());
      }
      dispatch(
        keychain.creators.setKeychain({
          email: secret?.email,
          credentials: secret?.credentials as Credentials | undefined,
        }),
      );
    };
    void restore();
  }, [getState, dispatch]);

  useEffect(() => {
    if (isInitialized) {
      void keep.current?.(email ? { email, credentials: tokens } : null);
    }
  }, [isInitialized, email, tokens]);

  return isInitialized ? children : null;
}
