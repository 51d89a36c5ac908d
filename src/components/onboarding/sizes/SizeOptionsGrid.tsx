import { StyleSheet, View } from 'react-native';
import { ACCESSIBILITY } from '@/theme/ids';
import type { FormOption } from '@/ui/Field/option';
import { OptionChip } from '../OptionChip';
import type { Sizes } from './sizesForm';

type Props = {
  options: readonly FormOption<string>[];
  /** The chosen values. */
  state?: Sizes;
  onItemPress: (value: string) => void;
};

/** Sizes as chips, three to a row. */
export function SizeOptionsGrid({ options, state, onItemPress }: Props) {
  return (
    <View style={styles.grid}>
      {options.map(option => (
        <SizeOption key={option.value} {...option} state={state} onItemPress={onItemPress} />
      ))}
    </View>
  );
}

function SizeOption({
  value,
  label,
  state = [],
  onItemPress,
}: FormOption<string> & Omit<Props, 'options'>) {
  return (
    <OptionChip
      label={label}
      active={state.includes(value)}
      onPress={() => onItemPress(value)}
      testID={ACCESSIBILITY.ProductSizeModalItemAvailable}
    />
  );
}

const styles = StyleSheet.create({
  grid: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap' },
});
