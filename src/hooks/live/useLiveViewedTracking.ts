import { useRef } from 'react';
import { useOnChange, useUnmountEffect } from '@/hooks/core/lifecycle';
import {
  useIsLastScreenInStack,
  useNavigation,
  useRouteKey,
  useRouteParams,
} from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import { closetCart } from '@/state/closet/closetCart';
import type { AppState } from '@/state/kit';
import { live } from '@/state/live/live';
import { app } from '@/state/shell/app';
import { useSendLiveStatistics } from './liveStatistics';
import { describeHost, describeShow, toYesNo } from './tracking';

type ShowId = string | undefined;

const { selectors } = live;

const getViewStatus = (state: AppState, liveId: ShowId) => {
  if (selectors.selectStreamWillContinueSoon(state, liveId)) {
    return 'willContinue';
  }
  if (selectors.selectStreamEnded(state, liveId)) {
    return 'ended';
  }
  return selectors.selectStreamNotActive(state, liveId) ? 'notActive' : 'transmission';
};

const takeSnapshot = (state: AppState, liveId: ShowId) => ({
  liveId,
  time: Date.now(),
  status: getViewStatus(state, liveId),
  viewers: selectors.selectViewers(state, liveId),
  cartSize: closetCart.selectors.selectItemsLength(state),
  reviewed: selectors.selectReviewedItemsLength(state, liveId),
});

const summarise = (state: AppState, start: ReturnType<typeof takeSnapshot>) => {
  const end = takeSnapshot(state, start.liveId);
  const posterId = selectors.selectUser(state, start.liveId);
  return {
    posterId,
    ...describeHost(state, posterId),
    ...describeShow(state, start.liveId),
    muted: toYesNo(app.selectors.selectMuted(state)),
    initialStatus: start.status,
    endStatus: end.status,
    authenticated: toYesNo(auth.selectors.selectIsAuthenticated(state)),
    totalTime: (end.time - start.time) / 1000,
    viewersDiff: end.viewers - start.viewers,
    cartDiff: end.cartSize - start.cartSize,
    reviewedItems: end.reviewed - start.reviewed,
  };
};

/** Sums up each show that was watched on this screen, as the viewer moves on from it. */
export const useLiveViewedTracking = (liveId: ShowId) => {
  const getState = useGetState();
  const navigation = useNavigation();
  const routeKey = useRouteKey();
  const origin = useRouteParams()?.context;
  const sendStatistics = useSendLiveStatistics();
  const start = useRef(takeSnapshot(getState(), liveId));
  const trackViewed = (context: string) =>
    track(ACTION_NAMES.LIVE_VIEWED, { origin, ...summarise(getState(), start.current), context });

  useOnChange(liveId, () => {
    trackViewed(TRACKING_CONTEXT.SWIPE_OUT);
    start.current = takeSnapshot(getState(), liveId);
  });

  useOnChange(useIsLastScreenInStack(), wasOnTop => {
    // A screen that slides away is not on top either, but it has left the stack.
    if (wasOnTop && navigation.getState()?.routes.some(({ key }) => key === routeKey)) {
      trackViewed(TRACKING_CONTEXT.GO_AHEAD);
    }
  });

  useUnmountEffect(() => {
    sendStatistics();
    trackViewed(TRACKING_CONTEXT.GO_BACK);
  });
};
