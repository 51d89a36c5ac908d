import type { ComponentType, ReactNode } from 'react';
import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { CheckMark } from '@/ui/CheckMark/CheckMark';
import { useFieldLabel } from '@/ui/Field/label';
import type { FormOption, Selection } from '@/ui/Field/option';
import { ChoiceTile, getItemParams, type ItemParams, RoundMark } from './ChoiceTile';

type ChoiceTileProps = ReturnType<typeof testProps> &
  ItemParams & {
    option: FormOption<unknown>;
    active: boolean;
    /** The mark that shows whether it is chosen. */
    icon: ReactNode;
    small: boolean;
    onPress: () => void;
  };

export type ChoiceLook = {
  numColumns?: number;
  small?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Draws each option in place of the usual tile. */
  Component?: ComponentType<ChoiceTileProps>;
};

type Props<Value> = Selection<Value> & ChoiceLook & { options: readonly FormOption<Value>[] };

/** Large tiles, of which one or, with `multiple`, several are chosen. */
export function Choice<Value>({
  options,
  numColumns = 1,
  small = false,
  style,
  Component = ChoiceTile,
  ...selection
}: Props<Value>) {
  const label = useFieldLabel();
  const chosen = listChosen(selection);
  const press = (value: Value) => {
    if (!selection.multiple) {
      selection.onChange(value);
    } else if (chosen.includes(value)) {
      selection.onChange(chosen.filter(other => other !== value));
    } else {
      selection.onChange([...chosen, value]);
    }
  };
  const width: DimensionValue = `${100 / numColumns}%`;
  return (
    <View role="group" accessibilityLabel={label} style={[styles.grid, style]}>
      {options.map((option, index) => {
        const active = chosen.includes(option.value);
        return (
          <View key={String(option.value)} style={{ width }}>
            <Component
              {...testProps(`${ACCESSIBILITY.GenderSelection}${option.label}`)}
              {...getItemParams({ index, length: options.length, numColumns })}
              option={option}
              active={active}
              icon={
                selection.multiple ? <CheckMark checked={active} /> : <RoundMark checked={active} />
              }
              small={small}
              onPress={() => press(option.value)}
            />
          </View>
        );
      })}
    </View>
  );
}

/** Older records hold a single value where a list is meant. */
function listChosen<Value>({ value }: Selection<Value>): readonly Value[] {
  if (value == null) {
    return [];
  }
  return Array.isArray(value) ? value : [value as Value];
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
