/*
 * Joins useSelection, which works on the form field, to the Select that is drawn. The look is
 * spread last, so its keys win over the selection's.
 */
import { Select } from '@/components/Select/Select';
import type { SelectBoxProps } from '@/components/Select/SelectBox';
import { type SelectionField, useSelection } from './selection';

type Props<Stored> = SelectionField<Stored> & Pick<SelectBoxProps, 'placeholder' | 'style'>;

export function FormSelect<Stored>(props: Props<Stored>) {
  const { options, placeholder, style } = props;
  const { selection, hasError } = useSelection(props);
  const look = { options, placeholder, style, hasError };
  return <Select {...selection} {...look} />;
}
