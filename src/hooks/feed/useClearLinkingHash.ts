import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useCurrentRef } from '@/hooks/core/render';
import type { Action, AppState } from '@/state/kit';
import { referral } from '@/state/shell/referral';

/** Forgets the link that the Feed was opened with, but for an item's: its product page is to open yet. */
export const useClearLinkingHash = () => {
  const store = useStore<AppState, Action>();
  const { setParams } = useNavigation();
  const hash = useCurrentRef(useNavigationParam('Feed', 'hash'));
  return useCallback(() => {
    if ((hash.current ?? null) !== referral.selectors.selectPostHash(store.getState())) {
      setParams({ hash: null });
    }
  }, [store, setParams, hash]);
};
