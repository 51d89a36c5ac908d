import { useEffect, useRef } from 'react';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useRouteParams } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import type { AppState } from '@/state/kit';
import { live } from '@/state/live/live';
import { user } from '@/state/social/user';

type ShowId = string | undefined;

const { selectors } = live;

export const toYesNo = (flag: unknown) => BOOL_MAPPING[`${!!flag}`];

const describeAiring = (state: AppState, liveId: ShowId) => ({
  liveId,
  isVod: toYesNo(selectors.selectIsVod(state, liveId)),
  isOnline: toYesNo(selectors.selectIsOnline(state, liveId)),
});

export const describeShow = (state: AppState, liveId: ShowId) => ({
  ...describeAiring(state, liveId),
  itemsInLive: selectors.selectProductsLength(state, liveId),
});

export const describeHost = (state: AppState, hostId: string | undefined) => ({
  posterGender: user.selectors.selectGender(state, hostId),
  following: toYesNo(user.selectors.selectIsFollowing(state, hostId)),
});

const describeItems = (state: AppState, liveId: ShowId) => ({
  ...describeShow(state, liveId),
  reviewed: selectors.selectReviewedItemsLength(state, liveId),
});

const useTrackItems = (event: string, liveId: string) => {
  const getState = useGetState();
  return useEvent(() => track(event, describeItems(getState(), liveId)));
};

export const useTrackItemsScrolled = (liveId: string) =>
  useTrackItems(ACTION_NAMES.LIVE_VIEWER_ITEMS_SCROLLED, liveId);

export const useTrackAllItemsTapped = (liveId: string) =>
  useTrackItems(ACTION_NAMES.LIVE_VIEWER_ALL_ITEMS_TAPPED, liveId);

/** Once for each show that comes to the front, with what is known of it by then. */
export const useLoadedTracking = (liveId: ShowId) => {
  const getState = useGetState();
  const context = useRouteParams()?.context;
  const trackLoaded = useEvent(() => {
    const state = getState();
    const userId = selectors.selectUser(state, liveId);
    track(ACTION_NAMES.LIVE_LOADED, {
      ...describeItems(state, liveId),
      ...describeHost(state, userId),
      userId,
      context,
    });
  });
  useEffect(trackLoaded, [liveId]);
};

export const useLiveCommented = (streamer: boolean, liveId: string) => {
  const getState = useGetState();
  return useEvent((predefined: boolean) =>
    track(ACTION_NAMES.LIVE_COMMENTED, {
      liveId,
      isOnline: describeAiring(getState(), liveId).isOnline,
      streamer: toYesNo(streamer),
      predefined: toYesNo(predefined),
    }),
  );
};

export const useCommentsScrolled = (streamer: boolean, liveId: string) => {
  const getState = useGetState();
  return useEvent(() =>
    track(ACTION_NAMES.LIVE_COMMENTS_SCROLLED, {
      ...describeAiring(getState(), liveId),
      streamer: toYesNo(streamer),
    }),
  );
};

/** Reports each fall of a flag, with the seconds since it rose or, failing that, since the mount. */
export const useOnFall = (flag: boolean, report: (duration: number) => void) => {
  const start = useRef(Date.now());
  useOnChange(flag, () => {
    if (flag) {
      start.current = Date.now();
    } else {
      report((Date.now() - start.current) / 1000);
    }
  });
};

export const useReconnectTracking = (flag: boolean | undefined, streamer = false) =>
  useOnFall(!!flag, duration =>
    track(ACTION_NAMES.LIVE_RECONNECT_ENDED, { streamer: toYesNo(streamer), duration }),
  );

export const useWillContinueTracking = (isWaiting: boolean) =>
  useOnFall(isWaiting, duration =>
    track(ACTION_NAMES.LIVE_VIEWER_WILL_CONTINUE_ENDED, { duration }),
  );
