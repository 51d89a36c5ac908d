import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlaceholderItems } from '@/components/posts/PostsGrid/PlaceholderItems';
import { PostGridItem } from '@/components/posts/PostsGrid/PostGridItem';
import { HORIZONTAL_SEPARATOR_WIDTH, VERTICAL_SEPARATOR_HEIGHT } from '@/config/tiles';
import { t } from '@/i18n/t';
import { SectionHeader } from '@/ui/SectionHeader/SectionHeader';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { NoMoreReviewsNote } from './ReviewsNote';

type Props = {
  data: readonly string[];
  /** No post is there yet. */
  isLoading: boolean;
  showNoMoreReviews: boolean;
  showMorePress: () => void;
};

export const HowOthersWearItSectionView = memo(function HowOthersWearItSectionView(props: Props) {
  const { data, isLoading } = props;
  return (
    <>
      <SectionHeader
        title={t('discover.howOthersWearIt')}
        isLoading={isLoading}
        onPress={props.showMorePress}
      />
      <ShimmerLoader isLoading={isLoading} style={styles.body}>
        {isLoading ? (
          <PlaceholderItems rows={3} />
        ) : (
          <View style={styles.grid}>
            {data.map(postId => (
              <View key={postId} style={styles.cell}>
                <PostGridItem postId={postId} />
              </View>
            ))}
          </View>
        )}
      </ShimmerLoader>
      {props.showNoMoreReviews && <NoMoreReviewsNote />}
    </>
  );
});

const styles = StyleSheet.create({
  body: { marginBottom: 12 },
  grid: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: HORIZONTAL_SEPARATOR_WIDTH,
  },
  cell: { width: '50%', marginBottom: VERTICAL_SEPARATOR_HEIGHT },
});
