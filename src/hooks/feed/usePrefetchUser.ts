import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/core/store';
import { feed } from '@/state/feed/feed';
import type { Action, AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';

const selectAuthor = (state: AppState) =>
  post.selectors.selectUser(state, feed.selectors.selectActiveItem(state));

/** Loads the profile of the shown post's author, for the customer who opens it next. */
export const usePrefetchUser = () => {
  const store = useStore<AppState, Action>();
  const author = useAppSelector(selectAuthor);
  useEffect(() => {
    const state = store.getState();
    if (
      author &&
      !user.selectors.selectIsFullProfileLoaded(state, author) &&
      !user.selectors.selectItemLoading(state, author)
    ) {
      store.dispatch(user.creators.fetch({ data: author }));
    }
  }, [author]);
};
