import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SECTION_HEADER_HEIGHT_WITH_MARGIN } from '@/components/discover/Section/DiscoverSectionHeader';
import { QuerySliderSection } from '@/components/discover/Section/QuerySliderSection';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { _productsType } from '@/state/discover/constants';
import { filters } from '@/state/discover/filters';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { BoldText } from '@/ui/Text/Text';

const MOST_WANTED = { sort: 'recentRequestedCount', order: 'desc' };
const HEADER_MARGIN = 4;

/** What others have lately put into their carts. */
export function EmptyCartSuggestions() {
  const preferences = useAppSelector(filters.selectors.selectShopPreferences);
  const query = useMemo(() => ({ ...MOST_WANTED, ...preferences }), [preferences]);
  return (
    <View style={styles.section}>
      <QuerySliderSection type={_productsType} query={query} SectionHeader={HowToAdd} />
    </View>
  );
}

function HowToAdd() {
  return (
    <View style={styles.header}>
      <BoldText>{t('virtualCloset.emptyCart.title1')}</BoldText>
      <View role="img" aria-label="+" style={styles.badge}>
        <Icon name="plus" size={12} color={COLORS.white} />
      </View>
      <BoldText>{t('virtualCloset.emptyCart.title2')}</BoldText>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 8 },
  header: {
    height: SECTION_HEADER_HEIGHT_WITH_MARGIN - HEADER_MARGIN,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: HEADER_MARGIN,
    paddingHorizontal: 12,
  },
  badge: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 2,
    borderRadius: 10,
    backgroundColor: COLORS.lightGreen,
  },
});
