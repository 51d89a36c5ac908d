import { View } from 'react-native';
import { useRouteName, useRouteParams } from '@/hooks/core/navigation';
import { useNavigateToFilters, useResetFilters } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { Info, SemiBoldText, Title } from '@/ui/Text/Text';

/** A brand's page has filters of its own, whether or not a sheet has named them in its route. */
const useBrandId = () => {
  const brandId = useRouteParams()?.brandId;
  return useRouteName() === 'Brand' && typeof brandId === 'string' ? brandId : undefined;
};

/** In the place of a list that the chosen filters left empty. */
export function FilterNoResults() {
  const styles = useStyles();
  const brandId = useBrandId();
  const changeFilters = useNavigateToFilters(
    brandId,
    brandId ? { brandId } : undefined,
    brandId ? 'BrandCategoryFilters' : 'Filters',
  );
  const resetFilters = useResetFilters(brandId);
  return (
    <View style={styles.box}>
      <View style={styles.disc}>
        <Icon name="search" size={28} color={COLORS.primary} />
      </View>
      <Title role="heading">{t('filters.noResults')}</Title>
      <Info style={styles.advice}>
        {t('filters.tryTo')}{' '}
        <SemiBoldText role="button" color={COLORS.primary} onPress={changeFilters}>
          {t('filters.changeFilters')}
        </SemiBoldText>{' '}
        {t('filters.or')}{' '}
        <SemiBoldText role="button" color={COLORS.primary} onPress={resetFilters}>
          {t('filters.resetFiltering')}
        </SemiBoldText>
      </Info>
    </View>
  );
}

const useStyles = createStyles({
  box: { alignItems: 'center', gap: 8, paddingHorizontal: 24, paddingVertical: 64 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 72,
    height: 72,
    marginBottom: 8,
    borderRadius: 36,
    backgroundColor: setTheme(COLORS.grey43, COLORS.lowOpacityPrimary),
  },
  advice: { fontSize: 14, lineHeight: 28 },
});
