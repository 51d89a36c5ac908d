import { useStore } from 'react-redux';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useEvent } from '@/hooks/core/useEvent';
import type { Action, AppState } from '@/state/kit';
import { referral } from '@/state/shell/referral';

/**
 * Clears the link that the Feed was opened with, unless it is an item's: that one still has to open
 * its product page.
 */
export const useClearLinkingHash = () => {
  const store = useStore<AppState, Action>();
  const { setParams } = useNavigation();
  const hash = useNavigationParam('Feed', 'hash');
  return useEvent(() => {
    if ((hash ?? null) !== referral.selectors.selectPostHash(store.getState())) {
      setParams({ hash: null });
    }
  });
};
