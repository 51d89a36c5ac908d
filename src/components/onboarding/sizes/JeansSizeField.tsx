import { useNavigation } from '@/hooks/core/navigation';
import type { JeansUnit } from '@/hooks/onboarding/sizeMap';
import type { FormField } from '@/ui/Form/createForm';
import { useField } from '@/ui/Form/useForm';
import { type BoxLook, SelectedSizesBox } from './SelectedSizesBox';
import { type Sizes, type SizesValues, toSizes } from './sizesForm';

type Picker = BoxLook & {
  /** The picker's title. */
  label?: string;
};
type Props = Picker & { field: FormField<Sizes>; unitField: FormField<SizesValues['sizing']> };

/** A form's jeans size, and the system that it is given in. */
export function JeansSizeField({ field, unitField, ...picker }: Props) {
  return (
    <JeansSizeInput
      {...picker}
      value={toSizes(useField(field).value)}
      selectedUnit={useField(unitField).value ?? undefined}
      onChange={(sizes, unit) => {
        unitField.set(unit);
        field.set(sizes);
      }}
    />
  );
}

type InputProps = Picker & {
  value: Sizes;
  selectedUnit: JeansUnit | undefined;
  onChange: (sizes: Sizes, unit: JeansUnit | undefined) => void;
};

function JeansSizeInput({ value, selectedUnit, onChange, label, ...box }: InputProps) {
  const { navigate } = useNavigation();
  return (
    <SelectedSizesBox
      {...box}
      selected={value.join(', ')}
      onPress={() => navigate('JeansSizeSelect', { value, selectedUnit, onChange, label })}
    />
  );
}
