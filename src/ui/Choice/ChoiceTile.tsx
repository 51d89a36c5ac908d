import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import type { FormOption } from '@/ui/Field/option';
import { Info, SemiBoldText } from '@/ui/Text/Text';

type Place = { index: number; length: number; numColumns?: number };

/** Tells on which sides a tile of a grid has neighbours, and so needs a margin. */
export const getItemParams = ({ index, length, numColumns = 1 }: Place) => ({
  notLastInRow: numColumns > 1 && index % numColumns !== numColumns - 1,
  notFirstInRow: numColumns > 1 && index % numColumns !== 0,
  notLastRow: Math.ceil(length / numColumns) !== Math.ceil((index + 1) / numColumns),
});

export type ItemParams = ReturnType<typeof getItemParams>;

/** The room for the mark at the left of a tile, in points. */
const MARK_WIDTH = 44;

type Props = ItemParams & {
  option: FormOption<unknown>;
  active: boolean;
  icon: ReactNode;
  small: boolean;
  onPress: () => void;
};

export function ChoiceTile({
  option: { label, subtitle },
  active,
  icon,
  small,
  notLastInRow,
  notFirstInRow,
  notLastRow,
  onPress,
  ...testIds
}: Props) {
  const styles = useStyles();
  const distance = {
    marginBottom: notLastRow ? (small ? 8 : 16) : 0,
    marginRight: notLastInRow ? 8 : 0,
    marginLeft: notFirstInRow ? 8 : 0,
  };
  return (
    <CheckTouchable
      {...testIds}
      role="checkbox"
      checked={active}
      onPress={onPress}
      style={[styles.tile, small && styles.smallTile, active && styles.activeTile, distance]}
    >
      <View style={styles.mark}>{icon}</View>
      <View style={styles.texts}>
        <SemiBoldText style={styles.label}>{label}</SemiBoldText>
        {subtitle && <Info style={styles.subtitle}>{subtitle}</Info>}
      </View>
      <View style={styles.counterweight} />
    </CheckTouchable>
  );
}

/** Marks the chosen tile where only one can be chosen. */
export function RoundMark({ checked }: { checked: boolean }) {
  const ring = useTheme(COLORS.white, COLORS.grey32);
  const backgroundColor = checked ? COLORS.primary : ring;
  return <View aria-hidden style={[dot.dot, { borderColor: ring, backgroundColor }]} />;
}

const dot = StyleSheet.create({ dot: { width: 20, height: 20, borderWidth: 4, borderRadius: 10 } });

const useStyles = createStyles({
  tile: {
    flexDirection: 'row',
    minHeight: 76,
    paddingVertical: 8,
    paddingLeft: MARK_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 10,
    borderColor: setTheme(COLORS.grey2, COLORS.grey24),
    backgroundColor: setTheme(COLORS.grey2, COLORS.grey24),
  },
  smallTile: { minHeight: 50 },
  activeTile: { borderColor: setTheme(COLORS.grey4, COLORS.white) },
  mark: { position: 'absolute', left: 16 },
  texts: { flexShrink: 1 },
  // Keeps a short label in the middle of the tile, and makes way for a long one.
  counterweight: { width: MARK_WIDTH, minWidth: 8, flexShrink: 1000 },
  label: { lineHeight: 17, textAlign: 'center', color: setTheme(COLORS.black, COLORS.white) },
  subtitle: { paddingTop: 4 },
});
