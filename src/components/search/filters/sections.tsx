import type { FilterItem } from '@/api/records/discover';
import { useEvent } from '@/hooks/core/useEvent';
import {
  useAreOptionsLoading,
  useOptions,
  useSelectSearchFilter,
  useSubcategoryFilterItem,
} from '@/hooks/search/filterOptions';
import { useFilter, useFilterItem, useSetMultipleFilters } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { type ItemFilterKey, NO_FILTER_ITEMS } from '@/state/search/filterKeys';
import { searchFilters } from '@/state/search/searchFilters';
import {
  FilterOptionGrid,
  FilterOptionTile,
  FilterSectionTitle,
  type GridProps,
} from './FilterOptionGrid';

// The sections that the sheets of the Shop, of a brand and of a see-all list share.

const { selectors } = searchFilters;

type TileProps = { item: FilterItem };

/** A press chooses the option or unchooses it. Only one sort is chosen at a time. */
function OptionTile({ type, item }: TileProps & { type: ItemFilterKey }) {
  return <FilterOptionTile {...useFilterItem(type, item, undefined, type === 'sort')} />;
}

function CategoryOptionTile({ item }: TileProps) {
  const option = useFilterItem('category', item);
  const setFilters = useSetMultipleFilters();
  const onPress = useEvent(() => {
    setFilters({ subCategory: [], subCategory2: [] });
    option.onPress();
  });
  return <FilterOptionTile {...option} onPress={onPress} />;
}

function SubCategoryOptionTile({ item }: TileProps) {
  return <FilterOptionTile {...useSubcategoryFilterItem(item)} />;
}

/** Hidden when there are no options and none are loading. */
function FilterSection(grid: GridProps) {
  const isLoading = useAreOptionsLoading();
  return (isLoading || grid.data.length > 0) && <FilterOptionGrid {...grid} />;
}

export function SortFilterSection() {
  return (
    <>
      <FilterSectionTitle>{t('filters.sort')}</FilterSectionTitle>
      <FilterSection
        data={useOptions(selectors.selectSort)}
        renderItem={({ item }) => <OptionTile type="sort" item={item} />}
        placeholdersRange={5}
      />
    </>
  );
}

/** `showsAll` also lists the options that no product matches. */
type Props = { showsAll?: boolean };

export function CategoryFilterSection({ showsAll }: Props) {
  return (
    <FilterSection
      title={t('filters.categories')}
      data={useOptions(showsAll ? selectors.selectCategory : selectors.selectAvailableCategory)}
      renderItem={({ item }) => <CategoryOptionTile item={item} />}
      placeholdersRange={9}
    />
  );
}

/** The categories of the chosen departments, or of all. */
export function SubCategoryFilterSection({ showsAll }: Props) {
  const departments = useFilter('category').map(({ value }) => value);
  const options = useOptions(
    showsAll ? selectors.selectSubCategory : selectors.selectAvailableSubCategory,
  );
  return (
    <FilterSection
      title={t('filters.subCategories')}
      data={options.filter(
        ({ parent = '' }) => departments.length === 0 || departments.includes(parent),
      )}
      renderItem={({ item }) => <SubCategoryOptionTile item={item} />}
      placeholdersRange={19}
    />
  );
}

/** Shown once a department or a category is chosen. While it loads, placeholders hide old options. */
export function SubCategory2FilterSection({ hasCategory }: { hasCategory: boolean }) {
  const hasSubCategory = useFilter('subCategory').length > 0;
  const hasOptions = useOptions(selectors.selectHasAvilableSubCategory2);
  const options = useSelectSearchFilter('subCategory2');
  const isLoading = useAreOptionsLoading();
  return (
    (hasCategory || hasSubCategory) &&
    hasOptions && (
      <FilterSection
        title={t('filters.subCategories2')}
        data={isLoading ? NO_FILTER_ITEMS : options}
        renderItem={({ item }) => <OptionTile type="subCategory2" item={item} />}
        placeholdersRange={6}
      />
    )
  );
}

export function BrandFilterSection() {
  return (
    <FilterSection
      title={t('filters.brands')}
      data={useOptions(selectors.selectAvailableBrands)}
      renderItem={({ item }) => <OptionTile type="brand" item={item} />}
    />
  );
}

export function SkinConcernFilterSection() {
  return (
    <FilterSection
      title={t('filters.skinConcerns')}
      data={useOptions(selectors.selectAvailableSkinConcerns)}
      renderItem={({ item }) => <OptionTile type="skincareConcerns" item={item} />}
    />
  );
}
