import { useStore } from 'react-redux';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useEvent } from '@/hooks/core/useEvent';
import type { Action, AppState } from '@/state/kit';
import { referral } from '@/state/shell/referral';

/** Forgets the link that the Feed was opened with, but for an item's: its product page is to open yet. */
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
