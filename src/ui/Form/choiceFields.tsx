import type { ComponentProps } from 'react';
import { CheckboxRow } from '@/ui/Checkbox/CheckboxRow';
import { Choice, type ChoiceLook } from '@/ui/Choice/Choice';
import type { FormOption, Selection } from '@/ui/Field/option';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import { Select, type SelectBoxProps } from '@/ui/Select/Select';
import type { FormField } from './createForm';
import { useFormPlace } from './Form';
import { useField } from './useForm';

type Props = { field: FormField<boolean | undefined>; text: string; disabled?: boolean };

export function FormCheckbox({ field, ...row }: Props) {
  const { value = false } = useField(field);
  useFormPlace(field.name);
  return <CheckboxRow {...row} checked={value} onPress={() => field.set(!value)} />;
}

type RadioProps<Value> = Omit<
  ComponentProps<typeof SegmentedControl>,
  'value' | 'onChange' | 'options'
> & {
  field: FormField<Value>;
  options: readonly FormOption<NoInfer<Value>>[];
};

export function FormRadio<Value>({ field, ...control }: RadioProps<Value>) {
  const { value } = useField(field);
  useFormPlace(field.name);
  return <SegmentedControl {...control} value={value} onChange={field.set} />;
}

type Item<Stored> = NonNullable<Stored> extends readonly (infer One)[] ? One : NonNullable<Stored>;

/** A field that holds one of the options, or with `multiple` a list of them. */
type SelectionField<Stored> = {
  field: FormField<Stored>;
  options: readonly FormOption<Item<Stored>>[];
  /** How many may be chosen. One more is refused, and `onOverSelection` tells the customer. */
  selectionLimit?: number;
  onOverSelection?: () => void;
} & (Item<Stored> extends NonNullable<Stored> ? { multiple?: false } : { multiple: true });

function useSelection<Stored>(
  {
    field,
    multiple,
    selectionLimit = Number.POSITIVE_INFINITY,
    onOverSelection,
  }: SelectionField<Stored>,
  { touchOnChange = false } = {},
) {
  const { value, error, touched } = useField(field);
  useFormPlace(field.name);
  const onChange = (next: Stored) => {
    if (onOverSelection && Array.isArray(next) && next.length > selectionLimit) {
      onOverSelection();
      return;
    }
    field.set(next);
    if (touchOnChange) {
      field.touch();
    }
  };
  return {
    selection: { multiple, value, onChange } as Selection<Item<Stored>>,
    hasError: touched ? error : undefined,
  };
}

export function FormChoice<Stored>(props: SelectionField<Stored> & ChoiceLook) {
  const { options, numColumns, small, style, Component } = props;
  const { selection } = useSelection(props, { touchOnChange: true });
  const look = { options, numColumns, small, style, Component };
  return <Choice {...selection} {...look} />;
}

type SelectProps<Stored> = SelectionField<Stored> & Pick<SelectBoxProps, 'placeholder' | 'style'>;

export function FormSelect<Stored>(props: SelectProps<Stored>) {
  const { options, placeholder, style } = props;
  const { selection, hasError } = useSelection(props);
  const look = { options, placeholder, style, hasError };
  return <Select {...selection} {...look} />;
}
