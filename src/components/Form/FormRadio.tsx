/*
 * Ties a segmented control to a form field: the field gives the value and takes each change.
 */
import type { ComponentProps } from 'react';
import type { FormOption } from '@/components/Field/option';
import { SegmentedControl } from '@/components/SegmentedControl/SegmentedControl';
import type { FormField } from '@/hooks/forms/form';
import { useField } from '@/hooks/forms/useForm';
import { useFormPlace } from './order';

type Props<Value> = Omit<
  ComponentProps<typeof SegmentedControl>,
  'value' | 'onChange' | 'options'
> & {
  field: FormField<Value>;
  /**
   * NoInfer leaves the field alone to settle Value, so an option of another type is a compile
   * error.
   */
  options: readonly FormOption<NoInfer<Value>>[];
};

export function FormRadio<Value>({ field, ...control }: Props<Value>) {
  const { value } = useField(field);
  useFormPlace(field.name);
  return <SegmentedControl {...control} value={value} onChange={field.set} />;
}
