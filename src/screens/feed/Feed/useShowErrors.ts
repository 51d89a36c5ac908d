import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { FEED_TYPES } from '@/state/feed/constants';
import { feed } from '@/state/feed/feed';
import type { Action, AppState } from '@/state/kit';
import { useClearLinkingHash } from './useClearLinkingHash';

/** The shared link has expired, or its post is gone. */
const FEED_REFERRAL_ERRORS: readonly unknown[] = ['F003', 'F010'];
/** The shared post belongs to a private account, which the error names. */
const PRIVATE_POST_ERROR = 'F002';

const selectError = (state: AppState) => feed.selectors.selectItemError(state, FEED_TYPES.PUBLIC);

/** Tells the customer why a shared link shows nothing, and goes on without it. */
export const useShowErrors = () => {
  const store = useStore<AppState, Action>();
  const { navigate, setParams } = useNavigation();
  const { show } = useNotification();
  const clearLinkingHash = useClearLinkingHash();
  const code = useAppSelector(feed.selectors.selectErrorCode);
  const isExpired = FEED_REFERRAL_ERRORS.includes(code);

  // Each refusal is an error of its own, also when it says the same as the last one.
  const error = useAppSelector(selectError);
  const showError = useEvent(() => {
    if (isExpired) {
      show({ icon: 'FAILED', title: t('feed.postUnavailable'), body: t('feed.expiredLink') });
      setParams({ authHash: null, hash: null });
    } else if (code === PRIVATE_POST_ERROR) {
      const userId = feed.selectors.selectErrorData(store.getState())?.id;
      if (userId) {
        navigate('UserProfile', { userId });
      }
      show({ icon: 'LOCKED', title: t('photo.isPrivate'), body: t('photo.followToUnlock') });
    }
  });
  useEffect(showError, [error]);

  const refetchIfExpired = useEvent(() => {
    if (isExpired) {
      clearLinkingHash();
      const sex = auth.selectors.selectFeedPreference(store.getState());
      const data = { access: FEED_TYPES.PUBLIC, ...(sex && { preference: { sex } }) };
      store.dispatch(feed.creators.fetch({ data }));
    }
  });
  useEffect(refetchIfExpired, [code]);
};
