import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PostSwiper } from '@/components/feed/PostSwiper/PostSwiper';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useOnVote } from '@/hooks/feed/useOnVote';
import { usePostLoadedTracking } from '@/hooks/posts/usePostLoadedTracking';
import { FEED_TYPES } from '@/state/feed/constants';
import { feed } from '@/state/feed/feed';
import { swiper } from '@/state/feed/swiper';
import { tooltips } from '@/state/onboarding/tooltips';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { FeedPostPage } from './FeedPostPage';
import { useFeedPullToSearch } from './useFeedPullToSearch';

const renderPost = (id: string) => <FeedPostPage postId={id} />;

export function FeedSwiper() {
  const styles = useStyles();
  const items = useAppSelector(feed.selectors.selectItems);
  const isLoading = useAppSelector(feed.selectors.selectIsLoading);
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
