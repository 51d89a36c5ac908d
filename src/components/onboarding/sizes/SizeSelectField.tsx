import { useNavigation } from '@/hooks/core/navigation';
import type { FormOption } from '@/ui/Field/option';
import type { FormField } from '@/ui/Form/createForm';
import { useField } from '@/ui/Form/useForm';
import { type BoxLook, SelectedSizesBox } from './SelectedSizesBox';
import { type Sizes, toSizes } from './sizesForm';

type Picker = BoxLook & {
  options: readonly FormOption<string>[];
  /** The picker's title. */
  label?: string;
};

/** A form's size, chosen from these options. */
export function SizeSelectField({ field, ...picker }: Picker & { field: FormField<Sizes> }) {
  return (
    <SizeSelectInput {...picker} value={toSizes(useField(field).value)} onChange={field.set} />
  );
}

type InputProps = Picker & { value: Sizes; onChange: (sizes: Sizes) => void };

function SizeSelectInput({ options, value, onChange, label, ...box }: InputProps) {
  const { navigate } = useNavigation();
  return (
    <SelectedSizesBox
      {...box}
      selected={value.join(', ')}
      onPress={() => navigate('SizeSelect', { options, value, onChange, label })}
    />
  );
}
