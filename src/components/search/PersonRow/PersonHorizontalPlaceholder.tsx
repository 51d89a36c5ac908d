import { StyleSheet, View } from 'react-native';
import { HORIZONTAL_POST_SLIDE_SIZE } from '@/state/posts/constants';
import { SliderPlaceholderRow } from '@/ui/LazyHorizontalList/SliderPlaceholderRow';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { AVATAR_MARGIN, AVATAR_SIZE, ITEM_MARGIN } from './sizes';

/** The place of a person who is still to come: a `List`'s `Placeholder`. */
export function PersonHorizontalPlaceholder() {
  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <LoaderPlaceholder
          width={AVATAR_SIZE}
          height={AVATAR_SIZE}
          borderRadius={AVATAR_SIZE / 2}
          marginBottom={0}
        />
        <View style={styles.texts}>
          <LoaderPlaceholder width="80%" height={16} marginBottom={12} />
          <LoaderPlaceholder width="60%" height={12} marginBottom={4} />
          <LoaderPlaceholder width="60%" height={12} marginBottom={4} />
        </View>
        <LoaderPlaceholder width={88} height={32} borderRadius={44} marginBottom={0} />
      </View>
      <SliderPlaceholderRow itemSize={HORIZONTAL_POST_SLIDE_SIZE}>{null}</SliderPlaceholderRow>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: ITEM_MARGIN, overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: 16,
    marginBottom: AVATAR_MARGIN,
  },
  texts: { flex: 1 },
});
