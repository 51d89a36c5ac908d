import { LayoutAnimation } from 'react-native';
import { FilterSheet } from '@/components/search/filters/FilterSheet';
import { GenderFilterRow } from '@/components/search/filters/GenderFilterRow';
import { IS_IOS } from '@/config/build';
import { useIsFocused, useOnFocus } from '@/hooks/core/navigation';
import { usePrevious } from '@/hooks/core/render';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import {
  useFetchFilters,
  useIsFromBrand,
  useOptions,
  useSheetBrandId,
} from '@/hooks/search/filterOptions';
import { useCollectionId, useResetFilters } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { brand } from '@/state/catalogue/brand';
import { filters } from '@/state/search/filters';
import { searchFilters } from '@/state/search/searchFilters';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { CollapsibleFilterRow, FilterValueRow, SizeFilterRow } from './rows';
import { SortFilterRow } from './SortFilterRow';

/** Animates rows that come and go with the choices. In an effect `LayoutAnimation` is too late. */
const useAnimatedRows = (chosen: object) => {
  const previous = usePrevious(chosen) ?? chosen;
  if (useIsFocused() && IS_IOS && previous !== chosen) {
    LayoutAnimation.easeInEaseOut();
  }
};

/** Every filter of a list of products, a row each. Most open a sheet of their own. */
export default function Filters() {
  const listId = useCollectionId();
  const chosen = useSelectorFor(filters.selectors.selectFilters, listId);
  const fetchFilters = useFetchFilters();
  // Not while another filter sheet is in front: its counts must not change while one chooses.
  useOnFocus(() => fetchFilters(chosen), [chosen]);
  useAnimatedRows(chosen);

  const isFromBrand = useIsFromBrand();
  const brandId = useSheetBrandId();
  const hideGender = useAppSelector(
    state => !!brandId && !brand.selectors.selectHasBothGenders(state, brandId),
  );
  const showsCategories = useSelectorFor(filters.selectors.selectShouldShowCategoryList, listId);
  const hasSubCategory2 = useOptions(searchFilters.selectors.selectHasAvilableSubCategory2);

  return (
    <FilterSheet title={t('filters.filters')} onReset={useResetFilters()}>
      <ScrollView>
        <SortFilterRow />
        {!hideGender && <GenderFilterRow />}
        <CollapsibleFilterRow
          type="category"
          title={t('filters.categories')}
          allText={t('filters.allCategories')}
          routeName="FiltersCategories"
          omitOnFetch={['category', 'subCategory']}
        />
        {showsCategories && (
          <CollapsibleFilterRow
            type="subCategory"
            title={t('filters.subCategories')}
            routeName="FiltersCategories"
            omitOnFetch={['category', 'subCategory']}
          />
        )}
        {showsCategories && hasSubCategory2 && (
          <CollapsibleFilterRow
            type="subCategory2"
            title={t('filters.subCategories2')}
            routeName="FiltersSubCategories2"
            omitOnFetch={['category', 'subCategory', 'subCategory2']}
          />
        )}
        {!isFromBrand && (
          <FilterValueRow
            type="brand"
            title={t('filters.brands')}
            allText={t('filters.allBrands')}
            routeName="FiltersBrands"
          />
        )}
        {chosen.category.length > 0 && (
          <CollapsibleFilterRow
            type="skincareConcerns"
            title={t('filters.skinConcerns')}
            routeName="FiltersSkinConcerns"
          />
        )}
        <FilterValueRow
          type="color"
          title={t('filters.colors')}
          allText={t('filters.allColors')}
          routeName="FiltersColors"
        />
        <SizeFilterRow />
      </ScrollView>
    </FilterSheet>
  );
}
