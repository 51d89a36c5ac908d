import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { refreshToken } from '@/api/endpoints/account';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';

const { selectAccessToken, selectRefreshToken } = credentials.selectors;

/**
 * For token users outside the REST client: forces a refresh, whether or not the token has expired.
 * Resolves to nothing for a guest, and to the old token when the refresh fails.
 */
export const useTokenRefresh = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const email = useAppSelector(auth.selectors.selectEmail);
  const accessToken = useAppSelector(selectAccessToken);
  const sent = useAppSelector(selectRefreshToken);

  return useCallback(async () => {
    if (!email || !sent) {
      return undefined;
    }
    const { data } = await refreshToken({ refresh_token: sent, client_id: email });
    if (auth.selectors.selectEmail(getState()) !== email) {
      // Signed out meanwhile: the token is nobody's.
      return undefined;
    }
    if (data?.access_token && selectRefreshToken(getState()) === sent) {
      dispatch(credentials.creators.setCredentials(data));
    }
    return data?.access_token || accessToken || undefined;
  }, [email, accessToken, sent, getState, dispatch]);
};
