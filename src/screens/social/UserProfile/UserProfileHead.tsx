import { StyleSheet } from 'react-native';
import { BeautyPreferencesRow } from '@/components/social/ProfileHead/BeautyPreferencesRow';
import { USER_PROFILE_CATEGORIES } from '@/components/social/ProfileHead/categories';
import { ProfileAvatarRow } from '@/components/social/ProfileHead/ProfileAvatarRow';
import { ProfileBioText } from '@/components/social/ProfileHead/ProfileBioText';
import { ProfileCategorySelector } from '@/components/social/ProfileHead/ProfileCategorySelector';
import { ProfileStatsView } from '@/components/social/ProfileHead/ProfileStatsView';
import {
  InstagramLinkButton,
  TikTokLinkButton,
} from '@/components/social/ProfileHead/SocialLinkButtons';
import { UserFollowButton } from '@/components/social/UserFollowButton/UserFollowButton';
import { screenWidth } from '@/config/screen';
import { useOpenFriends } from '@/hooks/social/useOpenFriends';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { user } from '@/state/social/user';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { getRoundNumber } from '@/utils/roundNumber';
import { CustomBoxButton } from './CustomBoxButton';
import { useOfProfile, useProfileId, useShouldShowSegments } from './profileUser';
import { WatchShowButton } from './WatchShowButton';

const { selectors } = user;

function UserProfileStats() {
  const isOpen = useOfProfile(selectors.selectIsOpen);
  const followers = useOfProfile(selectors.selectFollowersCount);
  const following = useOfProfile(selectors.selectFollowingCount);
  return (
    <ProfileStatsView
      {...useOpenFriends(useProfileId() ?? '')}
      followersCount={getRoundNumber(followers)}
      followingCount={getRoundNumber(following)}
      votedCount={getRoundNumber(useOfProfile(selectors.selectTotalVotesCount))}
      followersDisabled={!isOpen || followers === 0}
      followingDisabled={!isOpen || following === 0}
    />
  );
}

const UserBeautyPreferences = () => (
  <BeautyPreferencesRow
    hairType={useOfProfile(selectors.selectHairType)}
    skinType={useOfProfile(selectors.selectSkinType)}
    skinTone={useOfProfile(selectors.selectSkinTone)}
    bio={useOfProfile(selectors.selectBio)}
  />
);

const BLOCK = { width: screenWidth - 32, borderRadius: 8 };

/** Who the person is, what the customer can do, and which of their lists shows below. */
export function UserProfileHead() {
  const userId = useProfileId();
  const isLoading = useOfProfile(
    (state, id) =>
      !selectors.selectIsUserFetched(state, id) &&
      (selectors.selectPositiveItemLoading(state, id) || !!selectors.selectItemError(state, id)),
  );
  const bio = useOfProfile(selectors.selectBio);
  const hasCustomBox = !!useOfProfile(selectors.selectCustomBoxId);
  const showsSegments = useShouldShowSegments();
  const liveId = useOfProfile(selectors.selectLiveId);
  const lastShowId = useOfProfile(selectors.selectLastShowId);
  return (
    <ShimmerLoader isLoading={isLoading || !userId} style={styles.head}>
      <ProfileAvatarRow
        picture={useOfProfile(selectors.selectImage)}
        blurHash={useOfProfile(selectors.selectBlurHash)}
        Statistics={UserProfileStats}
      />
      <LoaderPlaceholder {...BLOCK} height={42} wrapperStyles={[styles.band, styles.actions]}>
        <UserFollowButton
          userId={userId ?? ''}
          context={TRACKING_CONTEXT.USER_PROFILE}
          size="medium"
          contentContainerStyle={styles.narrowLabel}
          style={hasCustomBox ? styles.lesserShare : styles.share}
        />
        {liveId || lastShowId ? (
          <WatchShowButton style={styles.share} />
        ) : (
          <CustomBoxButton style={styles.share} />
        )}
        <InstagramLinkButton handle={useOfProfile(selectors.selectInstagram)} />
        <TikTokLinkButton handle={useOfProfile(selectors.selectTikTok)} />
      </LoaderPlaceholder>
      <LoaderPlaceholder {...BLOCK} wrapperStyles={styles.band}>
        <UserBeautyPreferences />
      </LoaderPlaceholder>
      {!!bio && <ProfileBioText>{bio}</ProfileBioText>}
      <LoaderPlaceholder height={34} marginBottom={0} wrapperStyles={styles.band}>
        {showsSegments && <ProfileCategorySelector categories={USER_PROFILE_CATEGORIES} />}
      </LoaderPlaceholder>
    </ShimmerLoader>
  );
}

const styles = StyleSheet.create({
  head: { marginBottom: 4 },
  band: { flex: 0, flexBasis: 'auto' },
  actions: { flexDirection: 'row', gap: 8, marginHorizontal: 16, marginBottom: 4 },
  share: { flex: 1 },
  lesserShare: { flex: 0.8 },
  narrowLabel: { paddingLeft: 4, paddingRight: 4 },
});
