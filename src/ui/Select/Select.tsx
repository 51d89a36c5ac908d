import { Keyboard } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import type { FormOption, Selection } from '@/ui/Field/option';
import { SelectBox, type SelectBoxProps } from './SelectBox';

type Props<Value> = Selection<Value> &
  Pick<SelectBoxProps, 'placeholder' | 'hasError' | 'style'> & {
    options: readonly FormOption<Value>[];
  };

/** One or several values of a list, which opens from below. */
export function Select<Value>({ options, value, onChange, multiple, ...box }: Props<Value>) {
  const { navigate } = useNavigation();
  const labelOf = (wanted: unknown) => options.find(option => option.value === wanted)?.label;
  const label = Array.isArray(value) ? value.map(labelOf).join(', ') : labelOf(value);
  return (
    <SelectBox
      {...box}
      value={value}
      label={label}
      onPress={() => {
        Keyboard.dismiss();
        navigate('SelectOptionsModal', { value, options, onChange, multiple });
      }}
    />
  );
}
