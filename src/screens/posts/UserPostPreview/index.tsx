import { useEffect } from 'react';
import { PostDeck } from '@/components/posts/PostDeck/PostDeck';
import { FETCH_POSTS_LIMIT } from '@/config/constants';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigation, useNavigationParam, useRouteName } from '@/hooks/core/navigation';
import { useIsRefresh } from '@/hooks/core/render';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useEvent } from '@/hooks/core/useEvent';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { useOnVote } from '@/hooks/feed/useOnVote';
import { useScrollOnVote } from '@/hooks/feed/useScrollOnVote';
import { useSetPreviewPost } from '@/hooks/posts/previewPost';
import { useBackGestureOverShows } from '@/hooks/posts/usePostDeck';
import { ACCESS_MAPPING, usePostLoadedTracking } from '@/hooks/posts/usePostLoadedTracking';

import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { deletePost } from '@/state/posts/requests';
import { userPosts } from '@/state/social/userPosts';
import { useUserPosts, useUserPostsDeck } from './useUserPostsDeck';

const useParam = <Name extends 'userId' | 'routeName' | 'module'>(name: Name) =>
  useNavigationParam('UserPostPreview', name);

/** Shows another post when the one asked for is gone, or leaves when there is none to show. */
const useReplaceMissing = (isMissing: boolean, firstId: string | undefined) => {
  const { setParams } = useNavigation();
  const close = useCloseScreen();
  const isJustDeleted = useIsRefresh(useAppSelector(deletePost.selectors.selectLoading));
  const { show } = useNotification();
  const setPreviewPost = useSetPreviewPost();
  const cameFrom = useParam('routeName');
  const replaceMissing = useEvent(() => {
    if (firstId && cameFrom !== 'NotificationCenter') {
      setParams({ postId: firstId });
      setPreviewPost(firstId);
    } else {
      close();
      // The delete menu has a notice of its own.
      if (!isJustDeleted) {
        show({ title: t('notificationCenter.postNotAvailable') });
      }
    }
  });
  useEffect(() => {
    if (isMissing) {
      replaceMissing();
    }
  }, [isMissing]);
};

/** Somebody's posts as a deck, opened at one of them. The customer's own have a route of their own. */
export default function UserPostPreview() {
  const userId = useParam('userId') ?? '';
  const module = (useParam('module') as typeof userPosts | undefined) ?? userPosts;
  const sourceRouteName = useParam('routeName');
  const access =
    useRouteName() === 'ProfilePostPreview'
      ? ACCESS_MAPPING.ProfilePostPreview
      : ACCESS_MAPPING.UserPostPreview;

  const posts = useUserPosts(module, userId);
  const fetch = useAction(module.creators.fetch);
  // Ahead of the deck, which asks for further pages only while no request is running.
  const load = () => {
    if (!posts.isLoading) {
      fetch({ data: { userId, limit: FETCH_POSTS_LIMIT } });
    }
  };
  useMountEffect(load);
  const deck = useUserPostsDeck(posts);
  const { pages, postId, position, setPosition, isMissing } = deck;
  useTryAgain(posts.hasFailed && !deck.isPresent, posts.isLastPage ? load : posts.fetchMore);
  useReplaceMissing(isMissing, posts.items[0]);

  const isLive = useBackGestureOverShows(postId);
  usePostLoadedTracking(postId, access);
  const onSwipe = useOnVote({ access, postId, position });
  const scrollToTop = useScrollOnVote({ isLastPage: posts.isLastPage, lastPostId: posts.lastId });

  if (isMissing) {
    return null;
  }
  return (
    <PostDeck
      deck={{ data: pages, postId, position, setPosition, onSwipe }}
      scrollToTop={scrollToTop}
      sourceRouteName={sourceRouteName}
      hideHeader={isLive}
      isLoaderVisible={!postId || posts.storedLength === 0}
    />
  );
}
