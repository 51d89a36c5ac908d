import { useMemo } from 'react';
import { View } from 'react-native';
import { ProfileBackButton } from '@/components/social/ProfileHeader/ProfileBackButton';
import { ITEM_SOURCE, SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useNavigateToFilters } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { brand } from '@/state/catalogue/brand';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SemiBoldText } from '@/ui/Text/Text';
import { BrandProductList } from './BrandProductList';
import { useBrand } from './useBrand';

function BrandFiltersButton() {
  const brandId = useNavigationParam('Brand', 'brandId');
  return (
    <Button
      testID={ACCESSIBILITY.FilterButton}
      size="smedium"
      secondaryGradient
      uppercase
      disabled={!brandId}
      onPress={useNavigateToFilters(brandId, { brandId }, 'BrandCategoryFilters')}
      style={useStyles().filters}
    >
      {t('discoverFilters.filters')}
    </Button>
  );
}

/** A brand's shop: who it is, what is popular of it, and all its products. */
export default function Brand() {
  const styles = useStyles();
  const brandId = useNavigationParam('Brand', 'brandId');
  const name = useSelectorFor(brand.selectors.selectName, brandId);
  const source = useMemo(() => [{ sourceType: ITEM_SOURCE.BRAND, sourceId: brandId }], [brandId]);
  useBrand();
  const title = !!name && (
    <SemiBoldText role="heading" numberOfLines={1} style={styles.title}>
      {name}
    </SemiBoldText>
  );
  return (
    <SourceContextProvider value={source}>
      <View testID={ACCESSIBILITY.Brand} style={styles.screen}>
        <ScreenHeader title={title} headerLeft={ProfileBackButton} headerRight={BrandFiltersButton}>
          <BrandProductList brandId={brandId} />
        </ScreenHeader>
      </View>
    </SourceContextProvider>
  );
}

const FILTERS_WIDTH = 72;

const useStyles = createStyles({
  screen: { flex: 1, backgroundColor: setTheme(COLORS.light, COLORS.background) },
  title: { paddingHorizontal: FILTERS_WIDTH + 24 },
  filters: { width: FILTERS_WIDTH },
});
