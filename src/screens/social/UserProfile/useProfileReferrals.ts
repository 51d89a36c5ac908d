import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { fetchUserByHash } from '@/api/endpoints/social';
import type { UserRecord } from '@/api/records/social';
import { getIsNetworkError, getIsResponseOk } from '@/api/responses';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useEvent } from '@/hooks/core/useEvent';
import { trackFollowed } from '@/hooks/social/trackFollowed';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { getUserReferral } from '@/routes/referralHashes';
import { auth } from '@/state/account/auth';
import { showNotice } from '@/state/shell/notifications';
import { referral } from '@/state/shell/referral';
import { followUser } from '@/state/social/followUser';
import { user } from '@/state/social/user';

const { setReferral } = referral.creators;

const trackFollowedByLink = ({ _id, gender, followers }: UserRecord, posterName?: string | null) =>
  trackFollowed({
    context: TRACKING_CONTEXT.USER_PROFILE,
    posterId: _id,
    autofollow: 'yes',
    posterGender: gender,
    followerCount: (followers ?? 0) + 1,
    posterName,
  });

/**
 * For the profile screen: finds out whose profile a shared link means, and remembers who invited. A
 * signed-in customer follows that person at once where the link says so.
 */
export const useProfileReferrals = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { setParams } = useNavigation();
  const close = useCloseScreen();
  const hash = useNavigationParam('UserProfile', 'hash');
  const preHash = useNavigationParam('UserProfile', 'preHash');

  const getLink = useEvent((linked: string) => getUserReferral(linked, preHash));
  useEffect(() => {
    if (!hash) {
      return;
    }
    const link: { userHash?: string; userFollowHash?: string } = getLink(hash);
    setParams({ userId: null, hash: null, preHash: null });

    const follow = (userId: string, person: UserRecord) => {
      trackFollowedByLink(person, user.selectors.selectFullName(getState(), userId));
      const myUserId = auth.selectors.selectUserId(getState());
      dispatch(followUser.creators.fetch({ data: { userId, myUserId } }));
    };

    const open = async () => {
      const linkHash = link.userHash ?? link.userFollowHash;
      const response = linkHash ? await fetchUserByHash(linkHash) : undefined;
      const person = getIsResponseOk(response) ? response.data : undefined;
      const userId = person?._id;
      if (!person || !userId) {
        close();
        const isOffline = !!response && getIsNetworkError(response);
        dispatch(showNotice({ title: t(isOffline ? 'api.noInternetTitle' : 'profile.invalid') }));
        return;
      }
      if (auth.selectors.selectIsMe(getState(), userId)) {
        close();
        return;
      }
      dispatch(setReferral({ data: { ...link, posterId: userId } }));
      dispatch(user.creators.updateData({ [userId]: person }));
      setParams({ userId, context: TRACKING_CONTEXT.PROFILE_SHARED });
      const isKnown = person.isFollowing || person.requestId;
      if (link.userFollowHash && auth.selectors.selectIsAuthenticated(getState()) && !isKnown) {
        follow(userId, person);
      }
    };
    void open();
  }, [hash, close]);
};
