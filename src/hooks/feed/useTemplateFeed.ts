import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { feed } from '@/state/feed/feed';
import { feedTemplate } from '@/state/feed/feedTemplate';
import type { Action, AppState } from '@/state/kit';

/** Remembers which posts of a curated feed a guest has left behind. */
export const useTemplateFeed = () => {
  const store = useStore<AppState, Action>();
  const shown = useAppSelector(feed.selectors.selectActiveItem);
  const templateHash = useAppSelector(feed.selectors.selectTemplateHash);
  const before = useRef<string>(undefined);
  useEffect(() => {
    const id = before.current;
    before.current = shown;
    if (id && templateHash && !auth.selectors.selectIsAuthenticated(store.getState())) {
      store.dispatch(feedTemplate.creators.setExcludeId({ templateHash, id }));
    }
  }, [shown, templateHash]);
};
