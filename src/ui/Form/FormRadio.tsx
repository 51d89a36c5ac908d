import type { ComponentProps } from 'react';
import type { FormOption } from '@/ui/Field/option';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import type { FormField } from './createForm';
import { useFormPlace } from './order';
import { useField } from './useForm';

type Props<Value> = Omit<
  ComponentProps<typeof SegmentedControl>,
  'value' | 'onChange' | 'options'
> & {
  field: FormField<Value>;
  options: readonly FormOption<NoInfer<Value>>[];
};

export function FormRadio<Value>({ field, ...control }: Props<Value>) {
  const { value } = useField(field);
  useFormPlace(field.name);
  return <SegmentedControl {...control} value={value} onChange={field.set} />;
}
