import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/config/screen';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';

/** The place of one chip: three fill a row between insets of 16. */
export const SIZE_CELL = { width: Math.floor((screenWidth - 32) / 3), height: 48, padding: 4 };

/** A row of sizes that are still to come. */
export function SizeChipsPlaceholder() {
  return (
    <ShimmerLoader isLoading style={styles.row}>
      {[0, 1, 2].map(place => (
        <View key={place} style={SIZE_CELL}>
          <LoaderPlaceholder borderRadius={4} marginBottom={0} />
        </View>
      ))}
    </ShimmerLoader>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
