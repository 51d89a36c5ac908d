import { StyleSheet, View } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { CHIP, CHIP_GAP } from './layout';

const sizes = productSize.selectors;

export const useProductNames = (productId: string) => ({
  name: useSelectorFor(sizes.selectDescription, productId),
  brand: useSelectorFor(
    productSizeless.selectors.selectBrandName,
    useSelectorFor(sizes.selectSizelessSku, productId),
  ),
});

export function ClosetItemInfo({ productId }: { productId: string }) {
  return (
    <ClosetItemInfoView
      {...useProductNames(productId)}
      soldOut={useSelectorFor(sizes.selectIsSoldOut, productId)}
      initialPrice={useSelectorFor(sizes.selectInitialPrice, productId)}
      discountedPrice={useSelectorFor(sizes.selectSpecialPrice, productId)}
    />
  );
}

type ViewProps = {
  name?: string;
  brand?: string;
  soldOut?: boolean;
  initialPrice: string;
  /** Empty when it is not reduced. */
  discountedPrice: string;
  /** Leaves room for a third chip beside the name. */
  isNarrow?: boolean;
};

export function ClosetItemInfoView({
  name,
  brand,
  soldOut,
  initialPrice,
  discountedPrice,
  isNarrow,
}: ViewProps) {
  return (
    <View style={styles.info}>
      <SemiBoldText
        testID={ACCESSIBILITY.ClosetItemName}
        fontSize={12}
        numberOfLines={1}
        style={isNarrow ? styles.besideChips : styles.name}
      >
        {name}
      </SemiBoldText>
      <RegularText
        testID={ACCESSIBILITY.ClosetItemBrand}
        fontSize={10}
        color={COLORS.grey6}
        numberOfLines={1}
        style={[styles.brand, styles.besideChips]}
      >
        {brand}
      </RegularText>
      <View style={[styles.prices, styles.besideChips]}>
        <SemiBoldText testID={ACCESSIBILITY.ClosetItemPrice} fontSize={12}>
          {discountedPrice || initialPrice}
        </SemiBoldText>
        {discountedPrice !== '' && (
          <SemiBoldText
            testID={ACCESSIBILITY.ClosetItemDiscountPrice}
            fontSize={12}
            color={COLORS.grey6}
            numberOfLines={1}
            style={styles.struck}
          >
            {initialPrice}
          </SemiBoldText>
        )}
      </View>
      {soldOut && (
        <View style={styles.soldOut}>
          <SemiBoldText fontSize={9} color={COLORS.primary}>
            {t('virtualCloset.soldOut')}
          </SemiBoldText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  info: { flex: 1, height: 80 },
  name: { maxWidth: '80%' },
  besideChips: { marginRight: CHIP.width + CHIP_GAP },
  brand: { marginTop: 2 },
  prices: { flexDirection: 'row', gap: 6, marginTop: 8 },
  struck: { flexShrink: 1, textDecorationLine: 'line-through' },
  soldOut: {
    ...CHIP,
    position: 'absolute',
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${COLORS.primary}1A`,
  },
});
