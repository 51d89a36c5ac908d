import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/ui/Loader/Loader';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import type { Grid } from './cells';

type Props = Grid & { Placeholder: ComponentType; count: number };

const upTo = (length: number) => Array.from({ length }, (_, index) => index);

/** Shimmering rows in the place of items that are still to come. */
export function Placeholders({
  Placeholder,
  count,
  numColumns,
  columnGap,
  rowGap,
  sideInset,
}: Props) {
  return (
    <ShimmerLoader isLoading>
      {upTo(Math.ceil(count / numColumns)).map(row => (
        <View
          key={row}
          style={[styles.row, { columnGap, paddingBottom: rowGap, paddingHorizontal: sideInset }]}
        >
          {upTo(numColumns).map(column => (
            <View key={column} style={styles.cell}>
              <Placeholder />
            </View>
          ))}
        </View>
      ))}
    </ShimmerLoader>
  );
}

/** The loader of a list. It keeps its height while it is not turning, so that nothing jumps. */
export function Wheel({ isTurning = true, fills = false }) {
  return <View style={[styles.wheel, fills && styles.fill]}>{isTurning && <Loader />}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'stretch' },
  cell: { flex: 1 },
  wheel: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
});
