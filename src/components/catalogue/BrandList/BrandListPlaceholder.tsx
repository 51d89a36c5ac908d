import { StyleSheet, View } from 'react-native';
import { HORIZONTAL_SEPARATOR_WIDTH, TILE_RADIUS } from '@/config/tiles';
import { HORIZONTAL_POST_SLIDE_SIZE } from '@/state/posts/constants';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { ITEM_HEIGHT, ITEM_MARGIN } from '../BrandSectionCard/BrandSectionCardView';

const Slide = () => (
  <LoaderPlaceholder
    {...HORIZONTAL_POST_SLIDE_SIZE}
    borderRadius={TILE_RADIUS}
    marginHorizontal={HORIZONTAL_SEPARATOR_WIDTH}
  />
);

const BrandCardPlaceholder = () => (
  <View style={styles.card}>
    <View style={styles.head}>
      <LoaderPlaceholder width={64} height={64} borderRadius={32} marginBottom={0} />
      <View style={styles.texts}>
        <LoaderPlaceholder width="75%" height={18} borderRadius={4} marginBottom={4} />
        <LoaderPlaceholder width="50%" height={12} borderRadius={2} marginBottom={0} />
      </View>
      <LoaderPlaceholder width={90} height={30} borderRadius={15} marginBottom={0} />
    </View>
    <View style={styles.slides}>
      <Slide />
      <Slide />
      <Slide />
    </View>
  </View>
);

export function BrandListPlaceholder() {
  return (
    <ShimmerLoader isLoading>
      <BrandCardPlaceholder />
      <BrandCardPlaceholder />
    </ShimmerLoader>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    height: ITEM_HEIGHT,
    marginBottom: ITEM_MARGIN,
    overflow: 'hidden',
  },
  head: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 16, marginBottom: 7 },
  texts: { flex: 1, marginHorizontal: 16 },
  slides: { flexDirection: 'row', marginLeft: 3 },
});
