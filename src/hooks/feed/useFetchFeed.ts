import { useEffect, useRef } from 'react';
import { useIsFocused, useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { auth } from '@/state/account/auth';
import { FEED_TYPES, INITIAL_TEMPLATE_NEXT_PAGE_PARAMS } from '@/state/feed/constants';
import { feed } from '@/state/feed/feed';
import { feedTemplate } from '@/state/feed/feedTemplate';
import { guestVotes } from '@/state/feed/guestVotes';
import { votesQueue } from '@/state/feed/votesQueue';
import type { AppState } from '@/state/kit';
import { referral } from '@/state/shell/referral';
import { useClearLinkingHash } from './useClearLinkingHash';
import { useIntroTemplate } from './useIntroTemplate';

/** Signed in, and all guest votes have been sent. */
const selectIsSettled = (state: AppState) =>
  auth.selectors.selectIsAuthenticated(state) && guestVotes.selectors.selectVotesCount(state) === 0;

/** Asks for the public feed from its start. Of several reasons the first one here chooses the page. */
export const useFetchFeed = () => {
  const getState = useGetState();
  const fetch = useAction(feed.creators.fetch);
  const isFocused = useIsFocused();
  const hasItems = useAppSelector(feed.selectors.selectHasItems);
  const sex = useAppSelector(auth.selectors.selectFeedPreference);
  const isSettled = useAppSelector(selectIsSettled);
  const templateHash = useIntroTemplate();

  const hash = useNavigationParam('Feed', 'hash');
  const postHash = useAppSelector(referral.selectors.selectPostHash);
  const userHash = useAppSelector(referral.selectors.selectUserHash);
  const clearLinkingHash = useClearLinkingHash();
  const isSharedPost = !!hash && !!postHash && hash.includes(postHash);
  const linkHash = isSharedPost || hash === userHash ? hash : undefined;

  const request = { access: FEED_TYPES.PUBLIC, preference: { sex } };
  const last = useRef<{
    linkHash?: unknown;
    templateHash?: string;
    sex?: typeof sex;
    isSettled?: boolean;
  }>({});
  const isLinkPending = useRef(false);

  const fetchLinked = () => {
    isLinkPending.current = true;
    const authHash = referral.selectors.selectAuthHash(getState());
    const end = () => {
      isLinkPending.current = false;
    };
    fetch({
      data: { ...request, postHash, authHash, userHash },
      onSuccess: () => {
        end();
        clearLinkingHash();
      },
      onError: end,
    });
  };
  const fetchTemplate = (wanted: string) =>
    fetch({
      data: {
        access: FEED_TYPES.PUBLIC,
        templateHash: wanted,
        excludeIds: feedTemplate.selectors.selectExcludeIds(getState(), wanted),
        nextPageParams: INITIAL_TEMPLATE_NEXT_PAGE_PARAMS,
      },
    });
  const fetchAnew = (isSamePreference: boolean) => {
    if (isSamePreference) {
      // The customer goes on looking at the same post.
      const shown = feed.selectors.selectActiveItem(getState());
      fetch({ data: { ...request, ...(shown && { includeIds: [shown] }) } });
    } else {
      const excludeIds = votesQueue.selectors.selectDelayedVotesItems(getState());
      fetch({ data: { ...request, excludeIds } });
    }
  };

  const fetchWhatIsDue = useEvent(() => {
    const before = last.current;
    last.current = { linkHash, templateHash, sex, isSettled };
    const isChanged = before.sex !== sex || before.isSettled !== isSettled;
    const isTemplateNew = templateHash !== before.templateHash;
    if (
      linkHash &&
      (linkHash !== before.linkHash || (isLinkPending.current && (isChanged || isTemplateNew)))
    ) {
      fetchLinked();
    } else if (templateHash && isTemplateNew) {
      fetchTemplate(templateHash);
    } else if (hasItems && isChanged) {
      fetchAnew(before.sex === sex);
    } else if (!hasItems && isFocused && !feed.selectors.selectIsLoading(getState())) {
      fetch({ data: request });
    }
  });
  useEffect(fetchWhatIsDue, [linkHash, templateHash, sex, isSettled, hasItems, isFocused]);
};
