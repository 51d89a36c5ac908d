/*
 * Fetches, sends and resets account data when a customer signs in or out, the app is reopened or
 * the socket reconnects. Two private hooks supply the timing for a sign-in and for a reconnect;
 * the exported hooks combine them with the auth-change and reopen hooks and mostly act by
 * dispatching to slices. Callbacks that run later read the store through getState, so they see the
 * state of that moment and not that of the last render.
 */
import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { DEBOUNCE_TIME, FETCH_POSTS_LIMIT } from '@/config/constants';
import { useOnAuthChange } from '@/hooks/account/session/useOnAuthChange';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useAppReopened } from '@/hooks/core/appState';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { useSocket } from '@/hooks/shell/socket';
import { DEVICE_ID, VERSION } from '@/platform/device';
import { auth } from '@/state/account/auth';
import { QUESTION_NAME } from '@/state/account/profileFields';
import { orderReview } from '@/state/camera/orderReview';
import { video } from '@/state/feed/video';
import { votePolicy } from '@/state/feed/votePolicy';
import { badge } from '@/state/messages/badge';
import { notificationCenter } from '@/state/messages/notificationCenter';
import { stylist } from '@/state/messages/stylist';
import { quizPreferences } from '@/state/onboarding/quizPreferences';
import { activeOrders } from '@/state/orders/activeOrders';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { cards } from '@/state/payments/cards';
import { updateAdviceViews } from '@/state/posts/requests';
import { postsSearch } from '@/state/search/postsSearch';
import { searchPeople } from '@/state/search/searchPeople';
import { app } from '@/state/shell/app';
import { updateMobile } from '@/state/shell/updateMobile';
import { userPosts } from '@/state/social/userPosts';

// What the app fetches or sends by itself as customers come and go.

const { selectIsAuthenticated, selectUserId } = auth.selectors;

/** Runs for a customer who is signed in when the app starts, and for each who signs in later. */
const useWhenSignedIn = (run: () => void) => {
  const isSignedIn = useAppSelector(selectIsAuthenticated);
  // The callback is a new function on each render. It goes through useEvent and stays out of the
  // dependencies, so that only a change of the flag runs the effect again.
  const onSignedIn = useEvent(run);
  useEffect(() => {
    if (isSignedIn) {
      onSignedIn();
    }
  }, [isSignedIn]);
};

/** Runs for a signed-in customer when the socket is back after a gap: events of that time are lost. */
const useAfterGap = (run: () => void) => {
  const getState = useGetState();
  const { isConnected = false } = useSocket();
  // Tells a reconnect from the first connection. It starts false, so going from false to true at
  // the start runs nothing; a later drop sets it, and the next connection runs the callback.
  const hasGap = useRef(false);
  useOnChange(isConnected, () => {
    if (isConnected && hasGap.current && selectIsAuthenticated(getState())) {
      run();
    }
    // Has to come after the check, which needs the value left by the previous change. A reconnect
    // clears it even for a guest, whose data is fetched at the sign-in instead.
    hasGap.current = !isConnected;
  });
};

export const useFetchCardsOnAuth = () => {
  const fetchCards = useAction(cards.creators.fetch);
  useWhenSignedIn(() => fetchCards());
};

export const useFetchChatBadge = () => {
  const fetchBadge = useAction(badge.creators.fetch);
  useWhenSignedIn(() => fetchBadge());
  useAfterGap(() => fetchBadge());
};

/**
 * Follows the id and not the sign-in, so a newly assigned stylist is fetched too. Without an id
 * nothing is dispatched.
 */
export const useFetchAssignedStylist = () => {
  const id = useAppSelector(auth.selectors.selectAssignedStylist);
  const fetchStylist = useAction(stylist.creators.fetch);
  useEffect(() => {
    if (id) {
      fetchStylist({ data: id });
    }
  }, [id, fetchStylist]);
};

/** Guests earn credits too, so the policy is fetched for everybody. */
export const useFetchVotePolicy = () => {
  const isSignedIn = useAppSelector(selectIsAuthenticated);
  const fetchPolicy = useAction(votePolicy.creators.fetch);
  // The effect doesn't read isSignedIn; it is a dependency so that the policy is fetched again
  // after a sign-in or a sign-out, besides the fetch on mount.
  useEffect(() => {
    fetchPolicy({ data: { mobileVersion: VERSION } });
  }, [isSignedIn, fetchPolicy]);
};

/**
 * The offset is in minutes and negative east of Greenwich: UTC+2 gives -120. It is read at the
 * sign-in, so a later change of time zone isn't sent until the next one.
 */
export const useUpdateMobileInfo = () => {
  const update = useAction(updateMobile.creators.fetch);
  useWhenSignedIn(() =>
    update({
      data: {
        mobileVersion: VERSION,
        timezoneOffset: new Date().getTimezoneOffset(),
        deviceID: DEVICE_ID,
      },
    }),
  );
};

export const useFetchQuizPreferences = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  useWhenSignedIn(() => {
    // Preferences that were already fetched are not asked for again at a sign-in.
    if (quizPreferences.selectors.selectIsUnfetched(getState())) {
      dispatch(quizPreferences.creators.fetch({ data: { questionName: QUESTION_NAME } }));
    }
  });
};

export const useFetchActiveOrders = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const fetchOrders = () => {
    const state = getState();
    // Reopening the app also calls this for guests, who have no orders to fetch.
    if (selectIsAuthenticated(state)) {
      dispatch(activeOrders.creators.fetch());
      // The state was read before the dispatch above, so this asks whether orders were known
      // before this fetch. Only if there were none are the kept items of the search fetched as
      // well.
      if (!activeOrders.selectors.selectHasItems(state)) {
        dispatch(searchKeptItems.creators.fetch());
      }
    }
  };
  useWhenSignedIn(fetchOrders);
  useAppReopened(fetchOrders);
};

export const useNotificationCenterSync = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  useWhenSignedIn(() => dispatch(notificationCenter.creators.fetch()));
  useOnAuthChange(undefined, () => dispatch(notificationCenter.creators.reset()));
  const refresh = () => {
    // A refresh asks for as many entries as the slice counts: with 40 there, the limit is 40, so
    // the whole list is renewed. With 0 no limit is sent at all.
    const limit = notificationCenter.selectors.selectCount(getState());
    if (selectIsAuthenticated(getState())) {
      dispatch(notificationCenter.creators.fetch(limit > 0 ? { data: { limit } } : undefined));
    }
  };
  // Reopening the app several times in quick succession leads to one refresh. The customer may
  // sign out during the delay, which is why refresh checks the sign-in itself. A reconnect
  // refreshes without delay.
  useAppReopened(useDebounceCallback(refresh, [], DEBOUNCE_TIME));
  useAfterGap(refresh);
};

/** The customer's own looks, once a review of theirs has been published. */
export const useRefetchPostsOnPublish = () => {
  const userId = useAppSelector(selectUserId);
  const isPublished = useAppSelector(orderReview.selectors.selectPublished);
  const fetchPosts = useAction(userPosts.creators.fetch);
  useEffect(() => {
    if (userId && isPublished) {
      fetchPosts({ data: { userId, limit: FETCH_POSTS_LIMIT } });
    }
  }, [userId, isPublished, fetchPosts]);
};

/** Resets a guest's search results at sign-in. */
export const useResetSearchOnAuthChange = () => {
  const dispatch = useDispatch();
  useOnAuthChange(() => {
    dispatch(searchPeople.creators.reset());
    dispatch(postsSearch.creators.reset());
  });
};

/** What a guest watched counts for the customer that they turn out to be. */
export const useSendStoredVideoViews = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  useOnAuthChange(() => {
    // The list is read once and used for both actions, so the views that are reset are the same
    // ones that were handed to the request.
    const views = video.selectors.selectAllProgresses(getState());
    if (views.length > 0) {
      dispatch(updateAdviceViews.creators.fetch({ data: { views } }));
      dispatch(video.creators.resetAllViews(views));
    }
  });
};

/** A customer without a feed preference keeps the one chosen as a guest. */
export const useCopyAnonymousFeedPreference = () => {
  const getState = useGetState();
  const updateMe = useUpdateMe();
  useOnAuthChange(() => {
    const feedPreference = app.selectors.selectAnonymousUserFeedPreference(getState());
    // The customer's own preference wins. A guest who chose 'for-men' passes it on only if the
    // account has none when the auth change is reported.
    if (feedPreference && !auth.selectors.selectFeedPreference(getState())) {
      updateMe({ feedPreference });
    }
  });
};
