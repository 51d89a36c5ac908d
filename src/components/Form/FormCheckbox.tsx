/*
 * Ties a checkbox row to a boolean form field. An undefined value shows as unticked, so the first
 * press stores true.
 */
import { CheckboxRow } from '@/components/Checkbox/CheckboxRow';
import type { FormField } from '@/hooks/forms/form';
import { useField } from '@/hooks/forms/useForm';
import { useFormPlace } from './order';

type Props = { field: FormField<boolean | undefined>; text: string; disabled?: boolean };

export function FormCheckbox({ field, ...row }: Props) {
  const { value = false } = useField(field);
  useFormPlace(field.name);
  return <CheckboxRow {...row} checked={value} onPress={() => field.set(!value)} />;
}
