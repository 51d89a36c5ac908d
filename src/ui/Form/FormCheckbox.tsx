import { CheckboxRow } from '@/ui/Checkbox/CheckboxRow';
import type { FormField } from './createForm';
import { useFormPlace } from './order';
import { useField } from './useForm';

type Props = { field: FormField<boolean | undefined>; text: string; disabled?: boolean };

export function FormCheckbox({ field, ...row }: Props) {
  const { value = false } = useField(field);
  useFormPlace(field.name);
  return <CheckboxRow {...row} checked={value} onPress={() => field.set(!value)} />;
}
