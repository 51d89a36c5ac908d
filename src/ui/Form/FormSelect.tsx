import { Select } from '@/ui/Select/Select';
import type { SelectBoxProps } from '@/ui/Select/SelectBox';
import { type SelectionField, useSelection } from './selection';

type Props<Stored> = SelectionField<Stored> & Pick<SelectBoxProps, 'placeholder' | 'style'>;

export function FormSelect<Stored>(props: Props<Stored>) {
  const { options, placeholder, style } = props;
  const { selection, hasError } = useSelection(props);
  const look = { options, placeholder, style, hasError };
  return <Select {...selection} {...look} />;
}
