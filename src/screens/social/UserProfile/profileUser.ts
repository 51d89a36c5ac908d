import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import { user } from '@/state/social/user';

type UserId = string | null | undefined;

/** Whose profile this is. Absent while a shared link is being resolved. */
export const useProfileId = (): UserId => useNavigationParam('UserProfile', 'userId');

/** What a selector says of the profile's person. Profiles stack, and each reads its own route. */
export const useOfProfile = <Value>(select: (state: AppState, userId: UserId) => Value) => {
  const userId = useProfileId();
  return useSelectorFor(select, userId);
};

/** Closet and brands are for a customer to whom the profile is open. */
export const useShouldShowSegments = () =>
  useOfProfile(
    (state, userId) =>
      auth.selectors.selectIsAuthenticated(state) && user.selectors.selectIsOpen(state, userId),
  );
