import { useCallback, useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { confirmEmail } from '@/api/endpoints/account';
import { getIsResponseOk } from '@/api/responses';
import { useAppSelector } from '@/hooks/core/store';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { maskSecrets } from '@/platform/errorReporting/maskSecrets';
import { links } from '@/platform/links';
import type { LinkEvent, LinkParams } from '@/platform/links/types';
import { takePaymentReturn } from '@/platform/payments/start';
import { routesWithNoAuthRequired } from '@/routes/access';
import type { RouteParams } from '@/routes/params';
import { navigate, navigator, type RouteRequest } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { FEED_PREFERENCES_BY_GENDER } from '@/state/feed/constants';
import type { Action, AppState } from '@/state/kit';
import { intro } from '@/state/onboarding/intro';
import { post } from '@/state/posts/post';
import { app } from '@/state/shell/app';
import { gates } from '@/state/shell/gates';
import { showNotice } from '@/state/shell/notifications';
import { referral } from '@/state/shell/referral';
import { getErrorMessage } from '@/utils/errors';
import { completeRequest, openLink } from './openLink';
import {
  getNavigationAction,
  getParsedUrl,
  getReferralData,
  getUrl,
  type ParsedLink,
} from './parseLink';
import { useActionOnSuccess } from './useActionOnSuccess';
import { useHandleHashDeeplink } from './useHandleHashDeeplink';

type Store = { getState(): AppState; dispatch(action: Action): unknown };

const { selectIsAppReadyToNavigate } = gates.selectors;
const { selectIsAuthenticated } = auth.selectors;
const { setReferral, setActionOnAuthSuccess, setIsLoading } = referral.creators;

/** The link that led to the installation may say which feed the newcomer would like. */
const takeFeedPreference = (
  { getState, dispatch }: Store,
  request: RouteRequest,
  from: LinkParams,
) => {
  const { gender } = (request.params ?? {}) as { gender?: string };
  if (
    from['+is_first_session'] === true &&
    (gender === 'male' || gender === 'female') &&
    !app.selectors.selectAnonymousUserFeedPreference(getState())
  ) {
    dispatch(app.creators.setAnonymousUserFeedPreference(FEED_PREFERENCES_BY_GENDER[gender]));
  }
};

type CommentLink = NonNullable<RouteParams<'NotificationCenter'>>;

const PREVIEWS: readonly unknown[] = ['ProfilePostPreview', 'UserPostPreview'];

/** The comment that a link names, if the customer already looks at its post or at its thread. */
const findCommentAtHand = ({ routeName, params }: RouteRequest) => {
  const { postId, userId, commentId } = (params ?? {}) as CommentLink;
  if (routeName !== 'NotificationCenter' || !postId || !userId || !commentId) {
    return undefined;
  }
  const route = navigator.isReady() ? navigator.getCurrentRoute() : undefined;
  const shown: CommentLink = route?.params ?? {};
  const isAtHand =
    route?.name === 'Comments' || (PREVIEWS.includes(route?.name) && shown.userId === userId);
  return isAtHand && shown.postId === postId ? { postId, commentId } : undefined;
};

/** Opens the link's screen, for a guest perhaps only after the sign-in. */
const followLink = ({ getState, dispatch }: Store, request: RouteRequest) => {
  const state = getState();
  const canGuestGo =
    routesWithNoAuthRequired.has(request.routeName) &&
    request.routeName !== 'ForgotPassword' &&
    intro.selectors.selectIntroCompleted(state);
  const comment = selectIsAuthenticated(state) && findCommentAtHand(request);
  if (comment) {
    // No detour through the notification centre.
    dispatch(post.creators.setMentionedComment(comment));
    navigate('Comments', { postId: comment.postId, isFromNotification: true });
  } else if (selectIsAuthenticated(state) || canGuestGo) {
    openLink(request, state);
  } else {
    dispatch(setActionOnAuthSuccess(request));
    // The guard redirects to the sign-in where the route needs one.
    navigate(request);
  }
};

/** Links in e-mails that confirm the customer's address open no screen. */
const confirmAddress = async ({ getState, dispatch }: Store, { url }: ParsedLink) => {
  if (!url.includes('confirm-email')) {
    return;
  }
  const response = await confirmEmail(url.slice(url.lastIndexOf('/') + 1));
  if (!getIsResponseOk(response)) {
    dispatch(showNotice({ title: getErrorMessage(response) }));
  } else if (selectIsAuthenticated(getState())) {
    dispatch(auth.creators.fetch());
  }
};

// Links that reset a password, confirm an e-mail or redeem a gift card end in a secret code.

/** `link`: its address as `url`, and what the link service tells of it. */
const trackDeeplinkHandled = (link: LinkParams) =>
  track(ACTION_NAMES.DEEPLINK_HANDLED, {
    ...maskSecrets(
      Object.fromEntries(Object.entries(link).filter(([name]) => !/^[+$]/.test(name))),
    ),
    deferred: BOOL_MAPPING[`${link['+is_first_session'] === true}`],
  });

const trackDeeplinkError = ({ uri, params, error }: LinkEvent) =>
  track(ACTION_NAMES.DEEPLINK_ERROR, maskSecrets({ uri, params, error }));

/** Takes every link that reaches the app, and holds it until the app can go somewhere. */
export const useDeepLinks = () => {
  const store = useStore<AppState, Action>();
  const handleHashLink = useHandleHashDeeplink();
  const isReady = useAppSelector(selectIsAppReadyToNavigate);
  const held = useRef<readonly LinkEvent[]>([]);

  const handle = useCallback(
    (event: LinkEvent) => {
      const { params = {}, error } = event;
      const url = getUrl(params);
      // It holds the payment's secret, which no event may carry.
      if (url && takePaymentReturn(url)) {
        store.dispatch(setIsLoading(false));
        return;
      }
      if (error) {
        trackDeeplinkError(event);
      }
      if (url) {
        trackDeeplinkHandled({ url, ...params });
        const parsed = getParsedUrl(url);
        const data = getReferralData(url);
        if (data) {
          store.dispatch(setReferral({ data }));
        }
        const request = getNavigationAction(parsed);
        if (request) {
          takeFeedPreference(store, request, params);
          followLink(store, completeRequest(request, url));
        } else {
          void handleHashLink(parsed);
        }
        void confirmAddress(store, parsed);
      }
      store.dispatch(setIsLoading(false));
    },
    [store, handleHashLink],
  );

  const release = useCallback(() => {
    if (selectIsAppReadyToNavigate(store.getState())) {
      const events = held.current;
      held.current = [];
      events.forEach(handle);
    }
  }, [store, handle]);

  useEffect(
    () =>
      links.subscribe(event => {
        held.current = [...held.current, event];
        release();
      }),
    [release],
  );
  useEffect(release, [isReady, release]);

  useActionOnSuccess();
};
