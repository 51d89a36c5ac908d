import { ProfileBrandsTab } from '@/components/social/ProfileBrandsTab/ProfileBrandsTab';
import { BRANDS, MY_CLOSET } from '@/components/social/ProfileHead/categories';
import { ProfileBackButton } from '@/components/social/ProfileHeader/ProfileBackButton';
import { ProfileHeaderTitle } from '@/components/social/ProfileHeader/ProfileHeaderTitle';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { usePreload } from '@/hooks/core/preload';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { useOfProfile, useProfileId } from './profileUser';
import { UserClosetTab } from './UserClosetTab';
import { UserPostsTab } from './UserPostsTab';
import { UserProfileHead } from './UserProfileHead';
import { useLoadProfile } from './useLoadProfile';
import { useProfileReferrals } from './useProfileReferrals';

const { selectors } = user;

const ShareIcon = () => (
  <Icon name="shareShare" size={18} color={useTheme(COLORS.grey6, COLORS.white)} />
);

function ProfileShareButton() {
  const { navigate } = useNavigation();
  const userId = useProfileId() ?? undefined;
  const message = useOfProfile(selectors.selectShareLink) ?? undefined;
  return (
    <IconButton
      Icon={ShareIcon}
      accessibilityLabel={t('profile.share')}
      testID={ACCESSIBILITY.ProfileShareButton}
      disabled={!message}
      onPress={() =>
        navigate('ShareMedia', { userId, message, context: TRACKING_CONTEXT.USER_PROFILE })
      }
    />
  );
}

const Title = () => (
  <ProfileHeaderTitle
    title={useOfProfile(selectors.selectFullName)}
    username={useOfProfile(selectors.selectUsername)}
    isLoading={useOfProfile(selectors.selectPositiveItemLoading)}
  />
);

function Content() {
  const userId = useProfileId();
  const category = useNavigationParam('UserProfile', 'category');
  switch (category) {
    case MY_CLOSET:
      return <UserClosetTab />;
    case BRANDS:
      return <ProfileBrandsTab userId={userId} ListHeaderComponent={UserProfileHead} />;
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
    <ScreenHeader
      noBorder
      headerLeft={ProfileBackButton}
      title={<Title />}
      headerRight={ProfileShareButton}
    >
      <Content />
    </ScreenHeader>
  );
}
