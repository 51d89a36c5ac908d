import { user } from '@/state/social/user';
import { useOfProfile, useProfileId, useShouldShowSegments } from './profileUser';
import { UserProfileHead } from './UserProfileHead';

const { selectors } = user;

/** The head above each of the profile's lists. */
export function ProfileListHeader() {
  const userId = useProfileId();
  const isLoading = useOfProfile(
    (state, id) =>
      !selectors.selectIsUserFetched(state, id) &&
      (selectors.selectPositiveItemLoading(state, id) || !!selectors.selectItemError(state, id)),
  );
  const liveId = useOfProfile(selectors.selectLiveId);
  const lastShowId = useOfProfile(selectors.selectLastShowId);
  return (
    <UserProfileHead
      userId={userId ?? ''}
      picture={useOfProfile(selectors.selectImage)}
      blurHash={useOfProfile(selectors.selectBlurHash)}
      bio={useOfProfile(selectors.selectBio)}
      isLoading={isLoading || !userId}
      hasCustomBox={!!useOfProfile(selectors.selectCustomBoxId)}
      showSegments={useShouldShowSegments()}
      showId={liveId || lastShowId}
    />
  );
}
