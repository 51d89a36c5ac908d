import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { useIsFocused, useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { auth } from '@/state/account/auth';
import { FEED_TYPES, INITIAL_TEMPLATE_NEXT_PAGE_PARAMS } from '@/state/feed/constants';
import { feed } from '@/state/feed/feed';
import { feedTemplate } from '@/state/feed/feedTemplate';
import { guestVotes } from '@/state/feed/guestVotes';
import { votesQueue } from '@/state/feed/votesQueue';
import type { Action, AppState } from '@/state/kit';
import { referral } from '@/state/shell/referral';
import { useClearLinkingHash } from './useClearLinkingHash';
import { useIntroTemplate } from './useIntroTemplate';

/** Signed in, and all guest votes have been sent. */
const selectIsSettled = (state: AppState) =>
  auth.selectors.selectIsAuthenticated(state) && guestVotes.selectors.selectVotesCount(state) === 0;

/**
 * Asks for the public feed from its start. The effects run in this order, and where several ask, the
 * last one's page is shown.
 */
export const useFetchFeed = () => {
  const { getState } = useStore<AppState, Action>();
  const fetch = useAction(feed.creators.fetch);
  const sex = useAppSelector(auth.selectors.selectFeedPreference);
  const request = { access: FEED_TYPES.PUBLIC, preference: { sex } };

  const isFocused = useIsFocused();
  const hasItems = useAppSelector(feed.selectors.selectHasItems);
  const fetchUnlessLoading = useEvent(() => {
    if (!feed.selectors.selectIsLoading(getState())) {
      fetch({ data: request });
    }
  });
  useEffect(() => {
    if (!hasItems && isFocused) {
      fetchUnlessLoading();
    }
  }, [hasItems, isFocused]);

  const isSettled = useAppSelector(selectIsSettled);
  const lastPreference = useRef<typeof sex>(undefined);
  const refetch = useEvent(() => {
    const isSamePreference = lastPreference.current === sex;
    lastPreference.current = sex;
    if (!hasItems) {
      return;
    }
    if (isSamePreference) {
      // The customer goes on looking at the same post.
      const shown = feed.selectors.selectActiveItem(getState());
      fetch({ data: { ...request, ...(shown && { includeIds: [shown] }) } });
    } else {
      const excludeIds = votesQueue.selectors.selectDelayedVotesItems(getState());
      fetch({ data: { ...request, excludeIds } });
    }
  });
  useEffect(refetch, [sex, isSettled]);

  const templateHash = useIntroTemplate();
  useEffect(() => {
    if (templateHash) {
      fetch({
        data: {
          access: FEED_TYPES.PUBLIC,
          templateHash,
          excludeIds: feedTemplate.selectors.selectExcludeIds(getState(), templateHash),
          nextPageParams: INITIAL_TEMPLATE_NEXT_PAGE_PARAMS,
        },
      });
    }
  }, [templateHash]);

  const hash = useNavigationParam('Feed', 'hash');
  const postHash = useAppSelector(referral.selectors.selectPostHash);
  const userHash = useAppSelector(referral.selectors.selectUserHash);
  const clearLinkingHash = useClearLinkingHash();
  const isSharedPost = !!hash && !!postHash && hash.includes(postHash);
  const isInvitation = !!hash && hash === userHash;
  const isLinkPending = useRef(false);
  const fetchLinked = useEvent(() => {
    isLinkPending.current = isSharedPost || isInvitation;
    if (!isLinkPending.current) {
      return;
    }
    const authHash = referral.selectors.selectAuthHash(getState());
    fetch({
      data: { ...request, postHash, authHash, userHash },
      onSuccess: () => {
        isLinkPending.current = false;
        clearLinkingHash();
      },
      onError: () => {
        isLinkPending.current = false;
      },
    });
  });
  // The requests above replace a link's that is still on its way: its look would never be shown.
  useEffect(() => {
    if (isLinkPending.current) {
      fetchLinked();
    }
  }, [sex, isSettled, templateHash]);
  useEffect(fetchLinked, [hash, isSharedPost, isInvitation]);
};
