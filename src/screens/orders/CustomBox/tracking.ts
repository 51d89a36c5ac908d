import { useEffect } from 'react';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { trackShared } from '@/hooks/posts/trackShared';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import { activeOrders } from '@/state/orders/activeOrders';
import { customBox } from '@/state/orders/customBox';
import { user } from '@/state/social/user';
import { useBox, useBoxId, useCategory } from './box';

const { selectTrackingStatus, selectUser } = customBox.selectors;

const toYesOrNo = (holds: boolean) => BOOL_MAPPING[`${holds}`];

const describeCreator = (state: AppState, posterId: string | undefined) => ({
  posterId,
  posterName: user.selectors.selectFullName(state, posterId),
  posterGender: user.selectors.selectGender(state, posterId),
  followerCount: user.selectors.selectFollowersCount(state, posterId),
});

/** Reports the visit as soon as the box and its creator are fetched. */
export const useTrackBoxLoaded = () => {
  const getState = useGetState();
  const boxId = useBoxId();
  const context = useNavigationParam('CustomBox', 'context');
  const userId = useBox(selectUser);
  const gender = useSelectorFor(user.selectors.selectGender, userId);
  const send = useEvent(() =>
    track(ACTION_NAMES.BOX_LOADED, { boxId, context, ...describeCreator(getState(), userId) }),
  );
  useEffect(() => {
    if (userId && gender) {
      send();
    }
  }, [userId, gender]);
};

export const useTrackBoxCategoryTapped = () => {
  const boxId = useBoxId();
  return (category: string) => track(ACTION_NAMES.BOX_CATEGORY_TAPPED, { boxId, category });
};

/** Called without a channel it reports the tap, and with one that the box was shared there. */
export const useTrackBoxShared = () => {
  const getState = useGetState();
  const boxId = useBoxId();
  return (channel?: string) => {
    const state = getState();
    trackShared([ACTION_NAMES.BOX_SHARED, ACTION_NAMES.BOX_SHARED_TAPPED], channel, {
      boxId,
      status: selectTrackingStatus(state, boxId),
      userId: selectUser(state, boxId),
      context: TRACKING_CONTEXT.CUSTOM_BOX,
      authenticated: toYesOrNo(auth.selectors.selectIsAuthenticated(state)),
    });
  };
};

export const useTrackGetBoxTapped = () => {
  const getState = useGetState();
  const boxId = useBoxId();
  const category = useCategory();
  return () => {
    const state = getState();
    const userId = selectUser(state, boxId);
    track(ACTION_NAMES.GET_BOX_TAPPED, {
      boxId,
      status: selectTrackingStatus(state, boxId),
      category,
      ...describeCreator(state, userId),
      hasActiveOrder: toYesOrNo(activeOrders.selectors.selectHasItems(state)),
      following: toYesOrNo(user.selectors.selectIsFollowing(state, userId)),
      authenticated: toYesOrNo(auth.selectors.selectIsAuthenticated(state)),
    });
  };
};
