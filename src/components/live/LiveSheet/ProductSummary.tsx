import { StyleSheet, View } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { useProductPicture } from '../LiveProducts/products';

const IMAGE_SIZE = 80;

const { selectSizelessSku, selectInitialPrice, selectSpecialPrice } = productSize.selectors;

type Props = { productId: string; sizelessSku?: string };

/** The left of a product's row: its picture, and beside it name, brand and prices. */
export function ProductSummary({ productId, sizelessSku }: Props) {
  const grey = useTheme(COLORS.grey6, COLORS.grey5);
  const { name, ...picture } = useProductPicture(productId);
  const family = useSelectorFor(selectSizelessSku, productId) ?? sizelessSku;
  const brand = useSelectorFor(productSizeless.selectors.selectBrandName, family);
  const price = useSelectorFor(selectInitialPrice, productId);
  const specialPrice = useSelectorFor(selectSpecialPrice, productId);
  return (
    <>
      <RemoteImage {...picture} borderRadius={4} style={styles.picture} />
      <View style={styles.texts}>
        <SemiBoldText fontSize={12} numberOfLines={1}>
          {name}
        </SemiBoldText>
        <RegularText fontSize={10} color={grey} numberOfLines={1} style={styles.brand}>
          {brand}
        </RegularText>
        <View style={styles.prices}>
          <SemiBoldText fontSize={12}>{specialPrice || price}</SemiBoldText>
          {!!specialPrice && (
            <SemiBoldText fontSize={12} color={grey} style={styles.struck}>
              {price}
            </SemiBoldText>
          )}
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: IMAGE_SIZE, height: IMAGE_SIZE },
  texts: { flex: 1, gap: 6, marginLeft: 16, marginRight: 12 },
  brand: { textTransform: 'uppercase' },
  prices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  struck: { textDecorationLine: 'line-through' },
});
