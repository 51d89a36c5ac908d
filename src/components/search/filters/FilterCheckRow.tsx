import type { FilterItem } from '@/api/records/discover';
import { useFilterItem } from '@/hooks/search/filters';
import type { ItemFilterKey } from '@/state/discover/filterKeys';
import { ACCESSIBILITY } from '@/theme/ids';
import { FilterCheckBox, FiltersOption, type OptionState } from './FiltersItem';

/** Points by which a row stands in, under the one that it belongs to. */
const INDENT = 56;

type Props = { option: OptionState; marginLevel?: number; testID?: string };

export function FilterCheckRow({
  option,
  marginLevel = 0,
  testID = ACCESSIBILITY.FilterCategory,
}: Props) {
  return (
    <FiltersOption
      option={option}
      testID={testID}
      left={<FilterCheckBox isChecked={option.isSelected} />}
      style={{ marginLeft: INDENT * marginLevel }}
    />
  );
}

/** A row of a filter whose options depend on no other. */
export function OptionCheckRow({ type, item }: { type: ItemFilterKey; item: FilterItem }) {
  return <FilterCheckRow option={useFilterItem(type, item)} />;
}
