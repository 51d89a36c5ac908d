import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  HORIZONTAL_SEPARATOR_WIDTH,
  ITEM_HEIGHT_WIDE,
  ITEM_WIDTH_WIDE,
  TILE_RADIUS,
  VERTICAL_SEPARATOR_HEIGHT,
} from '@/config/tiles';
import { StretchLoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';

type ItemProps = { children?: ReactNode };

/** The place of one tile in a grid that is loading. */
export function PlaceholderItem({ children }: ItemProps) {
  return (
    <StretchLoaderPlaceholder
      width={ITEM_WIDTH_WIDE}
      height={ITEM_HEIGHT_WIDE}
      borderRadius={TILE_RADIUS}
      marginHorizontal={HORIZONTAL_SEPARATOR_WIDTH}
      marginBottom={0}
    >
      {children}
    </StretchLoaderPlaceholder>
  );
}

type Props = {
  rows?: number;
  /** What stands there once nothing is loading. */
  children?: ReactNode;
};

/** Rows of two tiles that are still to come. */
export function PlaceholderItems({ rows = 1, children }: Props) {
  return Array.from({ length: rows }, (_, row) => (
    <View key={String(row)} style={styles.row}>
      <PlaceholderItem>{row === 0 && children}</PlaceholderItem>
      <PlaceholderItem />
    </View>
  ));
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingHorizontal: HORIZONTAL_SEPARATOR_WIDTH,
    marginBottom: VERTICAL_SEPARATOR_HEIGHT,
  },
});
