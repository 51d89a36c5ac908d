import { useCallback } from 'react';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import type { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';

type Context = (typeof TRACKING_CONTEXT)[keyof typeof TRACKING_CONTEXT];

/** For what needs an account: a guest gets the sign-in screen, which learns where they came from. */
export const useAuthenticatedAction = <Args extends unknown[], Result>(
  run: (...args: Args) => Result,
  context?: Context,
) => {
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const { navigate } = useNavigation();
  return useCallback(
    (...args: Args): Result | undefined => {
      if (isSignedIn) {
        return run(...args);
      }
      navigate('SignIn', { context });
      return undefined;
    },
    [isSignedIn, run, context, navigate],
  );
};
