import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/config/screen';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import { Icon } from '@/ui/Icon/Icon';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { SemiBoldText } from '@/ui/Text/Text';

/** Left and right of a grid of tiles. */
export const GRID_INSET = 8;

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
      <SemiBoldText numberOfLines={2} style={[styles.label, isSelected && styles.chosenLabel]}>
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

export function FilterOptionTilePlaceholder() {
  return <LoaderPlaceholder {...wrapperStyle} />;
}

const useStyles = createStyles({
  tile: {
    ...wrapperStyle,
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: setTheme(COLORS.grey4, COLORS.grey6),
  },
  chosenTile: { borderColor: setTheme(COLORS.black, COLORS.white) },
  label: {
    paddingHorizontal: 4,
    fontSize: 8,
    lineHeight: 10,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: setTheme(COLORS.grey8, COLORS.grey5),
  },
  chosenLabel: { color: setTheme(COLORS.black, COLORS.light) },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    padding: 2,
    borderRadius: 7,
    backgroundColor: COLORS.primary,
  },
});
