import { StyleSheet, View } from 'react-native';
import { TEST_IDS } from '@/theme/ids';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { CHIP, CHIP_GAP, ITEM_HEIGHT } from '../ClosetRow/layout';

const ROWS = Array.from({ length: 10 }, (_, index) => index);
const BAR = { height: 6, borderRadius: 5 };

/** Rows that are still to come. */
export function ClosetListLoader() {
  return (
    <ShimmerLoader isLoading>
      <View testID={TEST_IDS.loader} style={styles.rows}>
        {ROWS.map(row => (
          <ClosetItemPlaceholder key={row} />
        ))}
      </View>
    </ShimmerLoader>
  );
}

function ClosetItemPlaceholder() {
  return (
    <View style={styles.row}>
      <LoaderPlaceholder width={84} height={84} borderRadius={4} marginBottom={0} />
      <View style={styles.texts}>
        <LoaderPlaceholder {...BAR} width="70%" marginBottom={8} />
        <LoaderPlaceholder {...BAR} width="30%" marginBottom={16} />
        <LoaderPlaceholder {...BAR} width="20%" marginBottom={0} />
      </View>
      <View style={styles.controls}>
        <LoaderPlaceholder width={24} height={24} borderRadius={12} marginBottom={12} />
        <LoaderPlaceholder {...CHIP} marginBottom={CHIP_GAP} />
        <LoaderPlaceholder {...CHIP} marginBottom={0} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { alignSelf: 'stretch', marginTop: 12 },
  row: { height: ITEM_HEIGHT, flexDirection: 'row', alignItems: 'center', marginHorizontal: 16 },
  texts: { flex: 1, marginLeft: 16 },
  controls: { position: 'absolute', right: 0, bottom: 16, alignItems: 'flex-end' },
});
