import { ProfileBrandsTab } from '@/components/social/ProfileBrandsTab/ProfileBrandsTab';
import { BRANDS, MY_CLOSET } from '@/components/social/ProfileHead/categories';
import { useProfileReferrals } from '@/hooks/account/signIn/useProfileReferrals';
import { useNavigationParam } from '@/hooks/core/navigation';
import { usePreload } from '@/hooks/core/preload';
import { user } from '@/state/social/user';
import { ProfileListHeader } from './ProfileListHeader';
import { ProfileScreenFrame } from './ProfileScreenFrame';
import { useOfProfile, useProfileId } from './profileUser';
import { UserClosetTab } from './UserClosetTab';
import { UserPostsTab } from './UserPostsTab';
import { useLoadProfile } from './useLoadProfile';

function Content() {
  const userId = useProfileId();
  const category = useNavigationParam('UserProfile', 'category');
  switch (category) {
    case MY_CLOSET:
      return <UserClosetTab />;
    case BRANDS:
      return <ProfileBrandsTab userId={userId} ListHeaderComponent={ProfileListHeader} />;
    default:
      return <UserPostsTab />;
  }
}

/** Somebody else's profile. */
export default function UserProfileScreen() {
  usePreload(['UserPostPreview']);
  useProfileReferrals();
  useLoadProfile();
  return (
    <ProfileScreenFrame
      title={useOfProfile(user.selectors.selectFullName)}
      username={useOfProfile(user.selectors.selectUsername)}
      isLoading={useOfProfile(user.selectors.selectPositiveItemLoading)}
    >
      <Content />
    </ProfileScreenFrame>
  );
}
