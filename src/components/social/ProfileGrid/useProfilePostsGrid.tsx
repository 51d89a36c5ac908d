import { useCallback, useEffect } from 'react';
import { PostsGrid } from '@/components/posts/PostsGrid/PostsGrid';
import { PostTile } from '@/components/posts/PostTile/PostTile';
import { FETCH_POSTS_LIMIT } from '@/config/constants';
import {
  useIsFocused,
  useNavigation,
  useNavigationParam,
  useRabbitHoleKey,
  useRouteName,
} from '@/hooks/core/navigation';
import { useActions, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useLoad } from '@/hooks/core/useTryAgain';
import { auth } from '@/state/account/auth';
import { userPosts } from '@/state/social/userPosts';

const { selectors, creators } = userPosts;

type UserId = string | null | undefined;

const useOpenPost = (userId: UserId) => {
  const { navigate } = useNavigation();
  const key = useRabbitHoleKey();
  const routeName = useRouteName();
  const rootScrollToTop = useNavigationParam('UserProfile', 'rootScrollToTop');
  const isMe = useSelectorFor(auth.selectors.selectIsMe, userId);
  const preview = isMe ? 'ProfilePostPreview' : 'UserPostPreview';
  return useDebounceCallback((postId: string) =>
    navigate({
      routeName: preview,
      params: {
        postId,
        userId: userId ?? undefined,
        module: userPosts,
        rootScrollToTop,
        routeName,
      },
      key: `${key}${postId}${preview}`,
    }),
  );
};

/** Opens the post that the route names, once: the way back must not open it again. */
export const useOpenPostOfRoute = (open: (postId: string) => void) => {
  const { setParams } = useNavigation();
  const postId = useNavigationParam('UserProfile', 'postId');
  useEffect(() => {
    if (postId) {
      setParams({ postId: null });
      open(postId);
    }
  }, [postId, open]);
};

/** Fetches a person's looks and shows in pages, for a `ProfileGrid`. */
export const useProfilePostsGrid = (userId: UserId) => {
  const [fetch, fetchMore] = useActions([creators.fetch, creators.fetchMore]);
  const data = useSelectorFor(selectors.selectItems, userId);
  const isLoading = useSelectorFor(selectors.selectPositiveItemLoading, userId);
  const isLastPage = useSelectorFor(selectors.selectIsLastPage, userId);
  const isInitialized = useSelectorFor(selectors.selectIsInitialized, userId);
  const isFocused = useIsFocused();

  const load = () => {
    if (userId) {
      fetch({ data: { userId, limit: FETCH_POSTS_LIMIT } });
    }
  };
  useLoad(load, [userId], useSelectorFor(selectors.selectItemHasFailedToLoad, userId));

  const onEndReached = () => {
    const last = data.at(-1);
    if (isFocused && !isLastPage && !isLoading && last && userId) {
      fetchMore({ data: { userId, last } });
    }
  };
  const onPostItemPress = useOpenPost(userId);
  const renderItem = useCallback(
    ({ item }: { item: string }) => <PostTile postId={item} onPress={onPostItemPress} />,
    [onPostItemPress],
  );

  return {
    data,
    renderItem,
    onPostItemPress,
    onEndReached,
    isMoreLoading: useSelectorFor(selectors.selectIsMoreLoading, userId),
    arePostsLoading: !isInitialized && isLoading && data.length === 0,
    GridComponent: PostsGrid,
  };
};
