import type { FormOption, Selection } from '@/ui/Field/option';
import type { FormField } from './createForm';
import { useFormPlace } from './order';
import { useField } from './useForm';

type Item<Stored> = NonNullable<Stored> extends readonly (infer One)[] ? One : NonNullable<Stored>;

/** A field that holds one of the options, or with `multiple` a list of them. */
export type SelectionField<Stored> = {
  field: FormField<Stored>;
  options: readonly FormOption<Item<Stored>>[];
  /** How many may be chosen. One more is refused, and `onOverSelection` tells the customer. */
  selectionLimit?: number;
  onOverSelection?: () => void;
} & (Item<Stored> extends NonNullable<Stored> ? { multiple?: false } : { multiple: true });

export function useSelection<Stored>(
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
