import { StyleSheet, View } from 'react-native';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';

/** Stands for a row while a list of orders loads. */
export function OrderPlaceholder() {
  return (
    <View style={styles.row}>
      <LoaderPlaceholder width={40} height={40} borderRadius={20} marginBottom={0} />
      <View style={styles.lines}>
        <LoaderPlaceholder height={20} borderRadius={4} marginBottom={0} />
        <LoaderPlaceholder height={20} borderRadius={4} marginBottom={0} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 80, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  lines: { flex: 1, gap: 6 },
});
