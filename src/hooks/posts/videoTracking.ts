/*
 * Measures how videos are watched, at three levels: pauses of one video, visits to one post's
 * video, and views within a whole review. A visit opens when its post is shown and is reported by
 * the effect's cleanup, while playback during it is counted apart. The page hooks and the review
 * hook meet in the shared `viewing` counter: the review sets it to zero, pages add to it, and the
 * review's own cleanup reads it.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';
import { useRouteName, useRouteParams } from '@/hooks/core/navigation';
import { useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useEffectTracking } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES, ACTION_NAMES_SINGULAR } from '@/platform/analytics/events';
import { BOOL_MAPPING, FEED_ACCESS_KEYS, PLATFORM } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import { feed } from '@/state/feed/feed';
import { video } from '@/state/feed/video';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { review } from '@/state/posts/review';
import { app } from '@/state/shell/app';
import { user } from '@/state/social/user';
import { usePreviewPostId } from './previewPost';
import { ACCESS_MAPPING } from './usePostLoadedTracking';

/**
 * For a route not listed here the `context` parameter is used, and if that is undefined too, the
 * event carries no `feed`.
 */
const ACCESS_BY_ROUTE: Readonly<Record<string, string | undefined>> = {
  ...ACCESS_MAPPING,
  Feed: FEED_ACCESS_KEYS.public,
  Review: FEED_ACCESS_KEYS.review,
};

/**
 * Keeps the fraction: 2500 ms gives 2.5.
 */
const secondsSince = (moment: number) => (Date.now() - moment) / 1000;

/** Counts the videos of a review that were watched. */
const viewingFactory = () => {
  let seen = 0;
  return {
    initialize: () => {
      seen = 0;
    },
    addSeen: () => {
      seen += 1;
    },
    getViews: () => seen,
  };
};

/**
 * The count lives in the module and not in a component, so it lasts until the next `initialize`.
 */
export const viewing = viewingFactory();

/** Tracks the taps on a video: `true` for one that pauses it, `false` for one that resumes it. */
export const usePauseResumeTracking = (postId: string) => {
  const getState = useGetState();
  // Holds the time of the first render until a pause is tracked, so a resume without one counts
  // from there.
  const pausedAt = useRef(Date.now());
  return useEffectTracking((isPausing: boolean) => {
    const { selectProduct, selectReviewId, selectGender } = post.selectors;
    const properties = {
      postId,
      itemId: selectProduct(getState(), postId),
      reviewId: selectReviewId(getState(), postId),
      posterGender: selectGender(getState(), postId),
    };
    if (isPausing) {
      pausedAt.current = Date.now();
      track(ACTION_NAMES.VIDEO_PAUSE_PRESSED, properties);
    } else {
      const paused = secondsSince(pausedAt.current);
      track(ACTION_NAMES.VIDEO_RESUME_PRESSED, { ...properties, paused });
    }
  });
};

const getFacts = (state: AppState, postId: string) => {
  const of = post.selectors;
  const posterId = of.selectUser(state, postId);
  return {
    postId,
    posterId,
    itemId: of.selectProduct(state, postId),
    downCount: of.selectDisapprovedCount(state, postId) ?? 0,
    upCount: of.selectRecommendedCount(state, postId) ?? 0,
    reviewId: of.selectReviewId(state, postId),
    seenCount: of.selectSeenCount(state, postId),
    posterGender: posterId && user.selectors.selectGender(state, posterId),
  };
};

/**
 * The visit in progress counts by its percentage and the earlier ones as 100 each. With 3 visits,
 * a current time of 4 and 40 percent, the total is 100 * 2 + 40 = 240. At time 0 no visit is taken
 * off: 2 visits and 0 percent give 200.
 */
const getProgress = (state: AppState, postId: string, visits: number) => {
  const endAtTime = video.selectors.selectCurrentTime(state, postId) ?? 0;
  const percentage = video.selectors.selectPercentageProgress(state, postId);
  return {
    endAtTime,
    endAtPercentage: Math.min(100, percentage),
    totalPercentage: 100 * (endAtTime > 0 ? visits - 1 : visits) + percentage,
  };
};

/** Tracks each visit to a post's video, once the visit is over. */
export const useVideoViewTracking = (postId: string, countsForReview: boolean) => {
  const getState = useGetState();
  const context = useRouteParams()?.context;
  const access = ACCESS_BY_ROUTE[useRouteName()] ?? context;
  const previewId = usePreviewPostId();
  const isShown = useAppSelector(
    state => (previewId || feed.selectors.selectActiveItem(state)) === postId,
  );
  const hasPlayed = useSelectorFor(video.selectors.selectHasCurrentTime, postId);

  const visits = useRef(0);
  const isWatched = isShown && hasPlayed;
  // Runs whenever `isWatched` turns true, which can happen more than once while the post is shown,
  // if its current time goes away and comes back.
  const countVisit = useEvent(() => {
    visits.current += 1;
    if (countsForReview) {
      viewing.addSeen();
    }
  });
  useEffect(() => {
    if (isWatched) {
      countVisit();
    }
  }, [isWatched]);

  const startVisit = useEvent(() => {
    const start = Date.now();
    const atStart = getFacts(getState(), postId);
    // Taken at the start, so a sign-out during the visit doesn't change what is reported.
    const authenticated = BOOL_MAPPING[`${auth.selectors.selectIsAuthenticated(getState())}`];
    return () => {
      const state = getState();
      const properties = {
        ...(access !== undefined && { feed: access }),
        // A sign-out empties the table while the page still stands.
        ...(post.selectors.selectItem(state, postId) ? getFacts(state, postId) : atStart),
        ...getProgress(state, postId, visits.current),
        views: visits.current,
        platform: PLATFORM.MOBILE,
        totalTime: secondsSince(start),
        muted: BOOL_MAPPING[`${app.selectors.selectMuted(state)}`],
        authenticated,
      };
      track(ACTION_NAMES.VIDEO_VIEWED, properties);
      track(ACTION_NAMES_SINGULAR.VIDEO_VIEWED, properties);
      // The reset belongs here and not at the start of a visit. The counting effect is declared
      // first and so runs first; for a video that already has a current time, a reset at the start
      // would wipe out the visit just counted.
      visits.current = 0;
    };
  });
  useEffect(() => {
    if (isShown) {
      // The returned function becomes the effect's cleanup, so the report goes out when the post
      // is no longer shown or the page unmounts.
      return startVisit();
    }
  }, [isShown]);
};

/** Tells analytics how much of a review was watched, once its screen closes. */
export const useReviewViewedTracking = (reviewId: string) => {
  const getState = useGetState();
  // A layout effect runs before the effects of the pages, which may add to the count at once.
  useLayoutEffect(() => {
    viewing.initialize();
    const authenticated = BOOL_MAPPING[`${auth.selectors.selectIsAuthenticated(getState())}`];
    // Also runs when `reviewId` changes, and then still reports under the old id, before the
    // counter is set to zero for the new one.
    return () =>
      track(ACTION_NAMES.REVIEW_VIEWED, {
        reviewId,
        videos: review.selectors.selectPosts(getState(), reviewId).length,
        views: viewing.getViews(),
        authenticated,
      });
  }, [reviewId]);
};
