import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FilterItem } from '@/api/records/discover';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { SemiBoldText } from '@/ui/Text/Text';
import { FilterOptionTilePlaceholder, GRID_INSET } from './FilterOptionTile';

export function FilterSectionTitle({ children }: { children: string }) {
  return (
    <SemiBoldText role="heading" fontSize={12} style={styles.title}>
      {children}
    </SemiBoldText>
  );
}

export type GridProps = {
  title?: string;
  data: readonly FilterItem[];
  renderItem: (entry: { item: FilterItem }) => ReactNode;
  /** How many blocks stand in while there are no options. */
  placeholdersRange?: number;
};

export function FilterOptionGrid({ title, data, renderItem, placeholdersRange = 3 }: GridProps) {
  return (
    <>
      {!!title && <FilterSectionTitle>{title}</FilterSectionTitle>}
      <View style={styles.grid}>
        {data.length > 0
          ? data.map(item => (
              // Two departments may have a category of the same name.
              <Fragment key={`${item.parent} ${item.value}`}>{renderItem({ item })}</Fragment>
            ))
          : Array.from({ length: placeholdersRange }, (_, index) => (
              <FilterOptionTilePlaceholder key={String(index)} />
            ))}
      </View>
    </>
  );
}

/** The grids of a sheet, one below the other. */
export function FilterGrids(props: { isLoading: boolean; children: ReactNode }) {
  return (
    <ScrollView contentContainerStyle={styles.grids}>
      <ShimmerLoader {...props} style={styles.loader} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  title: { marginLeft: 16, marginVertical: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: GRID_INSET },
  grids: { paddingTop: 8 },
  loader: { alignItems: 'stretch' },
});
