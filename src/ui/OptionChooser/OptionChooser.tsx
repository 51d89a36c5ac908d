import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ACCESSIBILITY } from '@/theme/ids';
import { type Option, OptionTile } from './OptionTile';

type Props<Value> = {
  options: readonly Option<Value>[];
  selected: NoInfer<Value> | null | undefined;
  /** Comes for each tap, also for one on the chosen tile. */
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

const styles = StyleSheet.create({ row: { flexDirection: 'row', paddingHorizontal: 8 } });
