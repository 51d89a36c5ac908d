/*
 * The sign-in, the waiting request and the arrival on the Feed may come in any order, as the
 * effect runs again when one of them changes.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useCurrentRouteName } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { referral } from '@/state/shell/referral';
import { openLink } from './openLink';

/** Opens a link that had to wait for the sign-in, once the customer is on the Feed. */
export const useActionOnSuccess = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const request = useAppSelector(referral.selectors.selectActionOnAuthSuccess);
  const routeName = useCurrentRouteName();
  useEffect(() => {
    if (isSignedIn && request && routeName === 'Feed') {
      // Cleared before opening, so that a later run of the effect finds no request and does not
      // open the link twice.
      dispatch(referral.creators.setActionOnAuthSuccess(null));
      openLink(request, getState());
    }
  }, [isSignedIn, request, routeName, getState, dispatch]);
};
