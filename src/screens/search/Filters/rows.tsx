import { FilterPillLine } from '@/components/search/filters/FilterPill';
import { FilterRowSection } from '@/components/search/filters/FilterRowSection';
import { useSelectorFor } from '@/hooks/core/store';
import { type FilterRoute, useFilterNavigation } from '@/hooks/search/filterNavigation';
import { useFetchFiltersWithout, useOptions } from '@/hooks/search/filterOptions';
import { useCollectionId, useFilter, useFilterJoinedText } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { type FilterKey, type RegularField, SIZE_FIELDS } from '@/state/discover/filterKeys';
import { filters } from '@/state/discover/filters';
import { searchFilters } from '@/state/search/searchFilters';
import { FilterItemPill } from './FilterItemPill';
import { FilterRowView } from './FilterRowView';

type Props = {
  type: RegularField;
  title: string;
  allText?: string;
  routeName: FilterRoute;
  /** The choices that the sheet's counts leave out of account: the row's own, unless it says. */
  omitOnFetch?: readonly FilterKey[];
};

/** The sheet's options are asked for as the finger comes down. */
const useOpenSheet = ({ type, routeName, omitOnFetch = [type] }: Props) => ({
  onPress: useFilterNavigation(routeName),
  onPressIn: useFetchFiltersWithout(omitOnFetch),
});

/** Names what is chosen. */
export function FilterValueRow(props: Props) {
  return (
    <FilterRowView
      title={props.title}
      text={useFilterJoinedText(props.type)}
      allText={props.allText}
      {...useOpenSheet(props)}
    />
  );
}

/** Shows what is chosen as pills that take it back, and is a plain row while nothing is. */
export function CollapsibleFilterRow(props: Props) {
  const { type, title } = props;
  const chosen = useFilter(type);
  const handlers = useOpenSheet(props);
  if (chosen.length === 0) {
    return <FilterValueRow {...props} />;
  }
  return (
    <FilterRowSection title={title} {...handlers}>
      <FilterPillLine>
        {chosen.map(item => (
          <FilterItemPill key={item.value} type={type} item={item} />
        ))}
      </FilterPillLine>
    </FilterRowSection>
  );
}

export function SizeFilterRow() {
  const listId = useCollectionId();
  const text = useSelectorFor(filters.selectors.selectSizesJoinedText, listId);
  const open = useFilterNavigation('FiltersSizes');
  const hasSizes = useOptions((state, group) =>
    SIZE_FIELDS.some(
      field => searchFilters.selectors.selectAvailableFilter(state, group, field).length > 0,
    ),
  );
  return (
    hasSizes && (
      <FilterRowView
        title={t('filters.sizes')}
        text={text}
        allText={t('filters.allSizes')}
        onPress={open}
      />
    )
  );
}
