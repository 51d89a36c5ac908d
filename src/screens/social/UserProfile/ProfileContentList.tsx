import { ProfileGrid, type ProfileGridProps } from '@/components/social/ProfileGrid/ProfileGrid';
import { user } from '@/state/social/user';
import { TEST_IDS } from '@/theme/ids';
import { useOfProfile } from './profileUser';
import { UserProfileHead } from './UserProfileHead';

const { selectIsFullProfileLoaded, selectItemLoading, selectItemError } = user.selectors;

/** A grid below the head of this profile. */
export function ProfileContentList(props: ProfileGridProps) {
  const isLoading = useOfProfile(
    (state, userId) =>
      !userId ||
      (!selectIsFullProfileLoaded(state, userId) &&
        !!(selectItemLoading(state, userId) || selectItemError(state, userId))),
  );
  return (
    <ProfileGrid
      isLoading={isLoading}
      testID={TEST_IDS.screenList}
      ListHeader={UserProfileHead}
      {...props}
    />
  );
}
