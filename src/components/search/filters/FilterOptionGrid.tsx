import { Fragment, memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FilterItem } from '@/api/records/discover';
import { screenWidth } from '@/config/screen';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import { Icon } from '@/ui/Icon/Icon';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { SemiBoldText } from '@/ui/Text/Text';

/** Left and right of a grid of tiles. */
const GRID_INSET = 8;

const wrapperStyle = {
  // The hairline keeps rounding from pushing the third tile into the next row.
  width: (screenWidth - 2 * GRID_INSET - StyleSheet.hairlineWidth) / 3 - 8,
  height: 32,
  marginHorizontal: 4,
  marginBottom: 8,
  borderRadius: 4,
};

export type OptionProps = { label: string; isSelected: boolean; onPress: () => void };

/** One option of a grid, three to a row. */
export const FilterOptionTile = memo(function FilterOptionTile({
  label,
  isSelected,
  onPress,
}: OptionProps) {
  const styles = useStyles();
  return (
    <CheckTouchable
      role="checkbox"
      checked={isSelected}
      onPress={onPress}
      style={[styles.tile, isSelected && styles.chosenTile]}
    >
      <SemiBoldText
        numberOfLines={2}
        style={[styles.tileLabel, isSelected && styles.chosenTileLabel]}
      >
        {label}
      </SemiBoldText>
      {isSelected && (
        <View style={styles.badge}>
          <Icon name="check" size={10} color={COLORS.white} />
        </View>
      )}
    </CheckTouchable>
  );
});

function FilterOptionTilePlaceholder() {
  return <LoaderPlaceholder {...wrapperStyle} />;
}

export function FilterSectionTitle({ children }: { children: string }) {
  const styles = useStyles();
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
  const styles = useStyles();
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
  const styles = useStyles();
  return (
    <ScrollView contentContainerStyle={styles.grids}>
      <ShimmerLoader {...props} style={styles.loader} />
    </ScrollView>
  );
}

const useStyles = createStyles({
  tile: {
    ...wrapperStyle,
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: setTheme(COLORS.grey4, COLORS.grey6),
  },
  chosenTile: { borderColor: setTheme(COLORS.black, COLORS.white) },
  tileLabel: {
    paddingHorizontal: 4,
    fontSize: 8,
    lineHeight: 10,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: setTheme(COLORS.grey8, COLORS.grey5),
  },
  chosenTileLabel: { color: setTheme(COLORS.black, COLORS.light) },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    padding: 2,
    borderRadius: 7,
    backgroundColor: COLORS.primary,
  },
  title: { marginLeft: 16, marginVertical: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: GRID_INSET },
  grids: { paddingTop: 8 },
  loader: { alignItems: 'stretch' },
});
