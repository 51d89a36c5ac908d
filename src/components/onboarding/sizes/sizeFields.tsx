import { useNavigation } from '@/hooks/core/navigation';
import type { FormOption } from '@/ui/Field/option';
import type { FormField } from '@/ui/Form/createForm';
import { useField } from '@/ui/Form/useForm';
import { SelectedSizesBox } from './SelectedSizesBox';
import { type Sizes, type SizesValues, toSizes } from './sizesForm';

type Props = {
  field: FormField<Sizes>;
  /** The picker's title. */
  label?: string;
  testID?: string;
};

/** A form's size, chosen from these options. */
export function SizeSelectField({
  field,
  options,
  label,
  testID,
}: Props & { options: readonly FormOption<string>[] }) {
  const { navigate } = useNavigation();
  const value = toSizes(useField(field).value);
  return (
    <SelectedSizesBox
      selected={value.join(', ')}
      onPress={() => navigate('SizeSelect', { options, value, onChange: field.set, label })}
      testID={testID}
    />
  );
}

/** A form's jeans size, and the system that it is given in. */
export function JeansSizeField({
  field,
  unitField,
  label,
  testID,
}: Props & { unitField: FormField<SizesValues['sizing']> }) {
  const { navigate } = useNavigation();
  const value = toSizes(useField(field).value);
  const selectedUnit = useField(unitField).value ?? undefined;
  const onChange = (sizes: Sizes, unit: typeof selectedUnit) => {
    unitField.set(unit);
    field.set(sizes);
  };
  return (
    <SelectedSizesBox
      selected={value.join(', ')}
      onPress={() => navigate('JeansSizeSelect', { value, selectedUnit, onChange, label })}
      testID={testID}
    />
  );
}
