import { useEffect } from 'react';
import { useOnAuthChange } from '@/hooks/account/session/useOnAuthChange';
import { useGetProfileOrigin } from '@/hooks/catalogue/trackingContext';
import { useIsFocused, useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useActions } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import { showNotice } from '@/state/shell/notifications';
import { followUser, unfollowUser } from '@/state/social/followUser';
import { user } from '@/state/social/user';
import { isRecord } from '@/utils/equality';
import { useOfProfile, useProfileId } from './profileUser';

const USER_DOESNT_EXIST_CODE = 'USR404';

const { selectors, creators } = user;

const useTrackPosterProfileLoaded = (posterId: string | null | undefined) => {
  const properties = {
    origin: useGetProfileOrigin(),
    context: useNavigationParam('UserProfile', 'context'),
    posterId,
    posterName: useOfProfile(selectors.selectFullName),
    posterGender: useOfProfile(selectors.selectGender),
    followerCount: useOfProfile(selectors.selectFollowersCount),
  };
  return useEvent(() => track(ACTION_NAMES.POSTER_PROFILE_LOADED, properties));
};

/** Keeps the person's record current, and closes the profile of somebody who doesn't exist. */
export const useLoadProfile = () => {
  const userId = useProfileId();
  const isFocused = useIsFocused();
  const { goBack } = useNavigation();
  const [fetch, setError, notify] = useActions([creators.fetch, creators.setError, showNotice]);

  // An answer from before a follow would take back what the tap has shown.
  const isFollowRunning = useOfProfile(followUser.selectors.selectNegativeItemLoading);
  const isUnfollowRunning = useOfProfile(unfollowUser.selectors.selectNegativeItemLoading);
  const load = useEvent(() => {
    if (userId) {
      fetch({ data: userId });
    }
  });
  useEffect(() => {
    if (!isFollowRunning && !isUnfollowRunning && isFocused) {
      load();
    }
  }, [isFollowRunning, isUnfollowRunning, userId, isFocused]);
  useOnAuthChange(load);

  const isLoaded = useOfProfile(selectors.selectIsFullProfileLoaded);
  const trackLoaded = useTrackPosterProfileLoaded(userId);
  useEffect(() => {
    if (isLoaded) {
      trackLoaded();
    }
  }, [isLoaded, trackLoaded]);

  const error = useOfProfile(selectors.selectItemError);
  const isMissing = isRecord(error) && error.code === USER_DOESNT_EXIST_CODE;
  const isLoading = useOfProfile(selectors.selectNegativeItemLoading);
  useTryAgain(!!error && !isMissing && !isLoaded && !isLoading, load);
  useEffect(() => {
    // Going back from behind another screen would close that one.
    if (isMissing && isFocused) {
      notify({ title: t('profile.profileError') });
      setError({ groupKey: userId, data: null });
      goBack();
    }
  }, [isMissing, isFocused, userId]);
};
