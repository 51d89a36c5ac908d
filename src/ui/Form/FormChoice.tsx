import { Choice, type ChoiceLook } from '@/ui/Choice/Choice';
import { type SelectionField, useSelection } from './selection';

export function FormChoice<Stored>(props: SelectionField<Stored> & ChoiceLook) {
  const { options, numColumns, small, style, Component } = props;
  const { selection } = useSelection(props, { touchOnChange: true });
  const look = { options, numColumns, small, style, Component };
  return <Choice {...selection} {...look} />;
}
