import { ProductGrid } from '@/components/catalogue/ProductGrid/ProductGrid';
import { FiltersSlider } from '@/components/discover/FiltersSlider/FiltersSlider';
import { SeeAllScreen } from '@/components/discover/SeeAll/SeeAllScreen';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useNewDiscoverMoreScreen, useRouteQuery } from '@/hooks/discover/useNewDiscoverMoreScreen';
import { useResetFilters } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { _productsType } from '@/state/discover/constants';
import { getGroupKey } from '@/state/discover/query';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

/** The key of the list's own filters. Never empty: that would mean the filters of the Shop tab. */
const useListId = () => {
  const query = useRouteQuery();
  return useNavigationParam('DiscoverMoreProducts', 'groupKey') || getGroupKey(query);
};

const FiltersIcon = () => (
  <Icon name="filters" size={24} color={useTheme(COLORS.black, COLORS.white)} />
);

function MoreFiltersButton() {
  const { navigate } = useNavigation();
  const collectionId = useListId();
  const query = useRouteQuery();
  return (
    <IconButton
      Icon={FiltersIcon}
      testID={ACCESSIBILITY.FilterButton}
      accessibilityLabel={t('filters.filters')}
      onPress={() => navigate('ShopMoreFilters', { collectionId, query })}
    />
  );
}

export default function NewDiscoverMoreProducts() {
  const listId = useListId();
  const list = useNewDiscoverMoreScreen(_productsType, false, listId);
  useUnmountEffect(useResetFilters(listId));
  return (
    <SeeAllScreen title={list.title} headerRight={MoreFiltersButton}>
      <ProductGrid
        data={list.data}
        groupKey={list.groupKey}
        isLoading={list.isAwaited}
        isLoadingMore={list.isMoreLoading}
        onEndReached={list.onEndReached}
        ListHeaderComponent={<FiltersSlider forceVisible collectionId={listId} />}
      />
    </SeeAllScreen>
  );
}
