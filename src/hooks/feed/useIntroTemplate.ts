import { useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { TEMPLATE_HASH_BY_PREFERENCE } from '@/state/feed/constants';
import { feedTemplate } from '@/state/feed/feedTemplate';
import type { AppState } from '@/state/kit';

/** The curated feed that greets a guest, until the guest has seen it. */
export const selectIntroTemplate = (state: AppState) => {
  const hash = TEMPLATE_HASH_BY_PREFERENCE[auth.selectors.selectFeedPreference(state) ?? 'unisex'];
  return auth.selectors.selectIsAuthenticated(state) ||
    feedTemplate.selectors.selectSeen(state, hash)
    ? undefined
    : hash;
};

export const useIntroTemplate = () => useAppSelector(selectIntroTemplate);
