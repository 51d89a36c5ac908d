import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { SourceFrame } from '@/api/records/posts';
import { IS_PROD_BUILD } from '@/config/build';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { auth } from '@/state/account/auth';
import { feed } from '@/state/feed/feed';
import { video } from '@/state/feed/video';
import type { AppState } from '@/state/kit';
import { updateAdviceViews } from '@/state/posts/requests';
import { ITEM_SOURCE } from '../catalogue/cartSource';

type Route = { name: string; params?: object };
type Params = { context?: string; userId?: string; brandId?: string };

/** The place that a route stands for, if it is one that leads to videos. */
const getSource = (state: AppState, { name, params = {} }: Route): SourceFrame | undefined => {
  const { context, userId, brandId } = params as Params;
  if (context === TRACKING_CONTEXT.NEW_DISCOVER) {
    return { sourceType: ITEM_SOURCE.SHOP };
  }
  switch (name) {
    case 'SearchBox':
      return { sourceType: ITEM_SOURCE.SEARCH };
    case 'Profile':
      return {
        sourceId: auth.selectors.selectUserId(state),
        sourceType: ITEM_SOURCE.USER_PROFILE,
      };
    case 'UserProfile':
      return { sourceId: userId, sourceType: ITEM_SOURCE.USER_PROFILE };
    case 'Brand':
      return { sourceId: brandId, sourceType: ITEM_SOURCE.BRAND };
    case 'Feed':
      return {
        sourceId: feed.selectors.selectFeedId(state),
        sourceType: ITEM_SOURCE.FEED,
        sourceMeta: {
          kind: feed.selectors.selectFeedKind(state),
          version: feed.selectors.selectFeedVersion(state),
        },
      };
    default:
      return undefined;
  }
};

/** Where the customer came from to this video: the nearest such place, as it was at the start. */
const useLastVideoSource = () => {
  const getState = useGetState();
  const navigation = useNavigation();
  const [sources] = useState(() => {
    const routes: readonly Route[] = navigation.getState()?.routes ?? [];
    for (const route of [...routes].reverse()) {
      const source = getSource(getState(), route);
      if (source) {
        return [source];
      }
    }
    return [];
  });
  return sources;
};

/**
 * Tells the server what was watched of a post's video: whenever the returned function is called, and
 * when the page goes. What a guest watched waits on the phone for the sign-in, and is then told by
 * the app, whatever page is open.
 */
export const useSendViews = (postId: string) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const sources = useLastVideoSource();
  const getViews = () => video.selectors.selectViewsProgress(getState(), postId);
  const [earlier] = useState(getViews);
  const notOurs = useRef(earlier);
  const send = useEvent(() => {
    const kept = getViews();
    if (!auth.selectors.selectIsAuthenticated(getState())) {
      notOurs.current = kept;
      return;
    }
    const views = kept.filter(
      ({ viewTimestamp }) => !notOurs.current.some(view => view.viewTimestamp === viewTimestamp),
    );
    if (views.length === 0) {
      return;
    }
    if (!IS_PROD_BUILD && sources.length === 0) {
      captureException(new AppError('Source was empty while sending video views', 'SourceError'));
    }
    const data = views.map(view => ({ ...view, sources }));
    dispatch(updateAdviceViews.creators.fetch({ data }));
    dispatch(video.creators.resetAllViews(views));
  });
  useUnmountEffect(send);
  return send;
};
