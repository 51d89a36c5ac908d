import { LayoutAnimation } from 'react-native';
import { FilterGrids } from '@/components/search/filters/FilterOptionGrid';
import { ResultsButton, Wrapper } from '@/components/search/filters/FilterSheet';
import {
  BrandFilterSection,
  CategoryFilterSection,
  SkinConcernFilterSection,
  SortFilterSection,
  SubCategory2FilterSection,
  SubCategoryFilterSection,
} from '@/components/search/filters/sections';
import { useIsFocused, useNavigationParam } from '@/hooks/core/navigation';
import { useIsRefresh } from '@/hooks/core/render';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useLoad } from '@/hooks/core/useTryAgain';
import { OptionsGroupContext } from '@/hooks/search/filterOptions';
import { useCollectionId, useFilter } from '@/hooks/search/filters';
import { CATEGORY_LISTS, PRODUCTS } from '@/state/search/filterKeys';
import { searchFilters } from '@/state/search/searchFilters';

const { creators, selectors } = searchFilters;

const animate = () => LayoutAnimation.easeInEaseOut();

/** The filters of one see-all list, with the options that the list's own query leaves. */
export default function ShopMoreFilters() {
  const groupKey = useCollectionId();
  const query = useNavigationParam('ShopMoreFilters', 'query');
  // Only an empty `category` means none: a query without that field counts as having a department.
  const hasCategory = query?.category?.length !== 0;
  const subCategory = useFilter('subCategory');
  const subCategory2 = useFilter('subCategory2');
  const fetch = useAction(creators.fetch);
  const hasFailed = useSelectorFor(selectors.selectItemHasFailedToLoad, groupKey);
  const load = () => {
    animate();
    fetch({
      data: {
        type: PRODUCTS,
        groupKey,
        ...query,
        subCategory: subCategory.map(({ value }) => value),
        subCategory2: subCategory2.map(({ value }) => value),
        params: hasCategory ? null : CATEGORY_LISTS,
      },
    });
  };
  useLoad(load, [groupKey, query, subCategory, subCategory2, hasCategory], hasFailed);

  const isLoading = useSelectorFor(selectors.selectPositiveItemLoading, groupKey);
  const hasCategories = useAppSelector(
    state =>
      selectors.selectIsUnfetched(state, groupKey) ||
      selectors.selectHasAvailableCategory(state, groupKey),
  );
  const isFocused = useIsFocused();
  // Not in an effect: `LayoutAnimation` must be set up before the answer is laid out.
  if (useIsRefresh(isLoading) && isFocused) {
    animate();
  }

  return (
    <OptionsGroupContext value={groupKey}>
      <Wrapper>
        <FilterGrids isLoading={isLoading || hasFailed}>
          <SortFilterSection />
          {hasCategories && <CategoryFilterSection />}
          <SubCategoryFilterSection />
          <SubCategory2FilterSection hasCategory={hasCategory} />
          {hasCategory && <BrandFilterSection />}
          {hasCategory && <SkinConcernFilterSection />}
        </FilterGrids>
        <ResultsButton onPress={useCloseScreen()} />
      </Wrapper>
    </OptionsGroupContext>
  );
}
