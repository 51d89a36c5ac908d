import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { fetchPostByHash } from '@/api/endpoints/posts';
import { fetchUserByHash } from '@/api/endpoints/social';
import { getIsResponseOk } from '@/api/responses';
import { getReferralProperties } from '@/hooks/account/session/referral';
import { trackRegisterLoaded } from '@/hooks/account/session/tracking';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { referral } from '@/state/shell/referral';

const { selectState } = referral.selectors;

/** Who stands behind a shared link, and what they shared. Nothing when that can't be found out. */
const lookUp = async (userHash: string | null, postHash: string | null) => {
  if (userHash) {
    const response = await fetchUserByHash(userHash);
    return getIsResponseOk(response) ? { posterId: response.data._id } : undefined;
  }
  const response = await fetchPostByHash(postHash ?? '');
  if (!getIsResponseOk(response) || !response.data.data) {
    return undefined;
  }
  const { item, user } = response.data.data;
  return { itemId: item?._id, posterId: user?._id };
};

/** Tells analytics that the registration is there, and who sent the guest to it. */
export const useAuthReferrals = ({ context }: { context?: string }) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { userHash: ownHash, userFollowHash, postHash, posterId } = useAppSelector(selectState);
  const userHash = ownHash || userFollowHash;
  const isOpening = useRef(true);

  const track = useEvent(() =>
    trackRegisterLoaded({ ...getReferralProperties(getState()), context }),
  );
  useEffect(() => {
    const isFirst = isOpening.current;
    isOpening.current = false;
    if (posterId || !(userHash || postHash)) {
      if (isFirst) {
        track();
      }
      return;
    }
    const link = selectState(getState());
    lookUp(userHash, postHash).then(data => {
      // Another link may have been opened meanwhile.
      if (data && selectState(getState()) === link) {
        dispatch(referral.creators.setReferral({ data, merge: true }));
      }
      track();
    });
  }, [userHash, postHash, posterId]);
};
