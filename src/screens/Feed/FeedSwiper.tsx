import { StyleSheet, View } from 'react-native';
import { PostCard } from '@/components/PostCard/PostCard';
import { PostSwiper } from '@/components/PostSwiper/PostSwiper';
import { useOnVote } from '@/hooks/feed/useOnVote';
import { useAction, useAppSelector } from '@/hooks/store';
import { t } from '@/i18n/t';
import { FEED_TYPES } from '@/state/feed/constants';
import { feed } from '@/state/feed/feed';
import { swiper } from '@/state/feed/swiper';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';

const renderPost = (id: string) => <PostCard postId={id} />;

export const FeedSwiper = () => {
  const styles = useStyles();
  const items = useAppSelector(feed.selectors.selectItems);
  const isLoading = useAppSelector(feed.selectors.selectIsLoading);
  const position = useAppSelector(swiper.selectors.selectPosition);
  const setPosition = useAction(swiper.creators.setPosition);
  const onVote = useOnVote({ access: FEED_TYPES.PUBLIC, postId: items[position], position });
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
        voteUpText={t('feed.keepIt')}
        voteDownText={t('feed.returnIt')}
        lastPostId={items.at(-1)}
        isLoading={isLoading}
      />
    </View>
  );
};

const useStyles = createStyles({
  deck: { flex: 1, backgroundColor: setTheme(COLORS.white, COLORS.transparent) },
});
const placeholder = StyleSheet.create({ black: { flex: 1, backgroundColor: COLORS.black } });
