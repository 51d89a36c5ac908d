import { memo, useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PostSwiper } from '@/components/feed/PostSwiper/PostSwiper';
import { PostCard } from '@/components/posts/PostCard/PostCard';
import { IS_IOS } from '@/config/build';
import { ITEM_SOURCE, SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useOnVote } from '@/hooks/feed/useOnVote';
import { usePostLoadedTracking } from '@/hooks/posts/usePostLoadedTracking';
import type { PageScroll } from '@/platform/pager';
import { auth } from '@/state/account/auth';
import { FEED_TYPES } from '@/state/feed/constants';
import { feed } from '@/state/feed/feed';
import { swiper } from '@/state/feed/swiper';
import { tooltips } from '@/state/onboarding/tooltips';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';

/** A look in the Feed: what is put into the cart from here came from both. */
const FeedPostPage = memo(({ postId }: { postId: string }) => {
  const feedId = useAppSelector(feed.selectors.selectFeedId);
  const kind = useAppSelector(feed.selectors.selectFeedKind);
  const version = useAppSelector(feed.selectors.selectFeedVersion);
  const source = useMemo(
    () => [
      { sourceId: postId, sourceType: ITEM_SOURCE.POST },
      { sourceId: feedId, sourceType: ITEM_SOURCE.FEED, sourceMeta: { kind, version } },
    ],
    [postId, feedId, kind, version],
  );
  return (
    <SourceContextProvider value={source}>
      <PostCard postId={postId} />
    </SourceContextProvider>
  );
});

const renderPost = (id: string) => <FeedPostPage postId={id} />;

/** Pulled down beyond its first page, the deck opens the search. Only iOS lets it be pulled there. */
const useFeedPullToSearch = (position: number) => {
  const { navigate } = useNavigation();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  return IS_IOS && position === 0 && isSignedIn
    ? (scroll: PageScroll) => {
        if (scroll.position === -1 && scroll.offset < 0.95) {
          navigate('SearchBox');
        }
      }
    : undefined;
};

export function FeedSwiper() {
  const styles = useStyles();
  const items = useAppSelector(feed.selectors.selectItems);
  // A loader covers the last look. While the Feed tries again by itself, that stays in sight.
  const isLoading = useAppSelector(
    state => !!feed.selectors.selectIsLoading(state) && !feed.selectors.selectHasError(state),
  );
  const position = useAppSelector(swiper.selectors.selectPosition);
  const setPosition = useAction(swiper.creators.setPosition);
  const postId = items[position];
  usePostLoadedTracking(postId, FEED_TYPES.PUBLIC);
  const onVote = useOnVote({ access: FEED_TYPES.PUBLIC, postId, position });
  const onPageScroll = useFeedPullToSearch(position);

  const setTooltipViewed = useAction(tooltips.creators.setTooltipViewed);
  useEffect(() => {
    if (position > 0) {
      setTooltipViewed();
    }
  }, [position, setTooltipViewed]);

  if (items.length === 0) {
    return <View style={placeholder.black} />;
  }
  return (
    <View style={styles.deck}>
      <PostSwiper
        data={items}
        onSwipe={onVote}
        position={position}
        setPosition={setPosition}
        renderItem={renderPost}
        lastPostId={items.at(-1)}
        isLoading={isLoading}
        onPageScroll={onPageScroll}
      />
    </View>
  );
}

const useStyles = createStyles({
  deck: { flex: 1, backgroundColor: setTheme(COLORS.white, COLORS.transparent) },
});
const placeholder = StyleSheet.create({ black: { flex: 1, backgroundColor: COLORS.black } });
