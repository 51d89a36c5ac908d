import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { weakMapMemoize } from 'reselect';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import type { Post } from '@/state/entities/records';
import type { Action, AppState } from '@/state/kit';
import { PROCESSING_STATE } from '@/state/posts/constants';
import { post } from '@/state/posts/post';
import type { userPosts } from '@/state/social/userPosts';
import { isEquals } from '@/utils/equality';

/** A slice that holds people's posts in pages. */
export type UserPostsModule = {
  selectors: Pick<typeof userPosts.selectors, 'selectItem' | 'selectItemLoading'>;
  creators: Pick<typeof userPosts.creators, 'fetchMore'>;
};

type Posts = Readonly<Record<string, Post>> | null | undefined;

const NO_POSTS: readonly string[] = [];

const leaveOutProcessing = weakMapMemoize(
  (posts: Posts, ids: readonly string[]) =>
    ids.filter(id => posts?.[id]?.externalMediaStatus !== PROCESSING_STATE),
  { resultEqualityCheck: isEquals },
);

/** One person's posts as far as they are here. The customer's own leave out unfinished videos. */
export const useUserPosts = ({ selectors, creators }: UserPostsModule, userId: string) => {
  const store = useStore<AppState, Action>();
  const page = useSelectorFor(selectors.selectItem, userId);
  const isLoading = useSelectorFor(selectors.selectItemLoading, userId) ?? false;
  const stored = page?.data ?? NO_POSTS;
  const items = useAppSelector(state =>
    auth.selectors.selectIsMe(state, userId)
      ? leaveOutProcessing(post.selectors.selectData(state), stored)
      : stored,
  );

  const last = stored.at(-1);
  const fetchMore = useCallback(() => {
    // Asked for twice, a page would stand in the list twice.
    if (last && userId && !selectors.selectItemLoading(store.getState(), userId)) {
      store.dispatch(creators.fetchMore({ data: { userId, last } }));
    }
  }, [last, userId, selectors, creators, store]);

  return {
    items,
    storedLength: stored.length,
    lastId: last,
    /** Also true before the first page: a next one is asked for by the id of the last post. */
    isLastPage: page?.isLast ?? true,
    isLoading,
    fetchMore,
  };
};

export type UserPosts = ReturnType<typeof useUserPosts>;
