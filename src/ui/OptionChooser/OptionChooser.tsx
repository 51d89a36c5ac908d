import { type StyleProp, View, type ViewStyle } from 'react-native';
import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';

export type Option<Value> = { icon: IconName; value: Value; label: string };

type TileProps<Value> = {
  option: Option<Value>;
  selected: Value | null | undefined;
  onChangeOption: (value: Value) => void;
  testID?: string;
};

function OptionTile<Value>({ option, selected, onChangeOption, testID }: TileProps<Value>) {
  const styles = useStyles();
  const dimmed = useTheme(COLORS.grey5, COLORS.grey21);
  const isChosen = option.value === selected;
  return (
    <CheckTouchable
      role="radio"
      checked={isChosen}
      onPress={() => onChangeOption(option.value)}
      testID={testID}
      style={[styles.tile, isChosen && styles.chosen]}
    >
      <Icon name={option.icon} size={32} color={isChosen ? COLORS.primary : dimmed} />
      <SemiBoldText fontSize={12} color={isChosen ? null : dimmed} style={styles.tileLabel}>
        {option.label}
      </SemiBoldText>
    </CheckTouchable>
  );
}

type Props<Value> = {
  options: readonly Option<Value>[];
  selected: NoInfer<Value> | null | undefined;
  /** Called for each tap, also for one on the chosen tile. */
  onChangeOption: (value: Value) => void;
  /** The question that the tiles answer. */
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
};

/** Large tiles side by side, one of them chosen. */
export function OptionChooser<Value extends string>({
  options,
  selected,
  onChangeOption,
  accessibilityLabel,
  style,
}: Props<Value>) {
  const styles = useStyles();
  return (
    <View
      role="radiogroup"
      accessibilityLabel={accessibilityLabel}
      testID={ACCESSIBILITY.OptionSelection}
      style={[styles.row, style]}
    >
      {options.map((option, index) => (
        <OptionTile
          key={option.value}
          option={option}
          selected={selected}
          onChangeOption={onChangeOption}
          testID={`${ACCESSIBILITY.OptionSelection}${index}`}
        />
      ))}
    </View>
  );
}

const useStyles = createStyles({
  tile: {
    flex: 1,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 4,
    borderColor: setTheme(COLORS.grey3, COLORS.grey22),
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  chosen: {
    borderColor: setTheme(COLORS.grey2, COLORS.containerBackground),
    backgroundColor: setTheme(COLORS.grey2, COLORS.containerBackground),
  },
  tileLabel: { marginTop: 8, textTransform: 'uppercase' },
  row: { flexDirection: 'row', paddingHorizontal: 8 },
});
