import { StyleSheet, View } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { brand } from '@/state/catalogue/brand';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { BoldText } from '@/ui/Text/Text';
import { getRoundNumber } from '@/utils/roundNumber';

const BrandTileCountPill = ({ text }: { text: string }) => (
  <View style={styles.pill}>
    <BoldText testID={ACCESSIBILITY.BrandBottomSectionCountText} style={styles.text}>
      {text}
    </BoldText>
  </View>
);

/** The brand's votes, or else its products. A brand without products has no label. */
export function BrandTileCountLabel({ brandId }: { brandId?: string }) {
  const votes = useSelectorFor(brand.selectors.selectSeenCount, brandId);
  const products = useSelectorFor(brand.selectors.selectProductsCount, brandId);
  if (!products) {
    return null;
  }
  const text = votes
    ? t('discover.votesCount', { count: votes === 1 ? 1 : getRoundNumber(votes) })
    : t('discover.productsCount', { count: products });
  return <BrandTileCountPill text={text} />;
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    bottom: 12,
    alignSelf: 'center',
    borderRadius: 30,
    borderWidth: 0.5,
    borderColor: COLORS.transparentBlack,
    backgroundColor: COLORS.transparentBlack,
  },
  text: {
    paddingHorizontal: 16,
    fontSize: 10,
    lineHeight: 20,
    textAlign: 'center',
    color: COLORS.white,
  },
});
