import type { FilterItem } from '@/api/records/discover';
import { FilterPill } from '@/components/search/filters/FilterPill';
import { useFilterItem } from '@/hooks/search/filters';
import type { ItemFilterKey } from '@/state/discover/filterKeys';

/** A press chooses the option or takes it back. Only one sort is chosen at a time. */
export function FilterItemPill({ type, item }: { type: ItemFilterKey; item: FilterItem }) {
  return <FilterPill {...useFilterItem(type, item, undefined, type === 'sort')} />;
}
