import { StyleSheet, View } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { productSize } from '@/state/closet/productSize';
import { COLORS } from '@/theme/colors';
import { BoldText, RegularText } from '@/ui/Text/Text';
import { PostBrandLink } from './PostBrandLink';
import { PostProductThumbnail } from './PostProductThumbnail';
import { ProductActionButton } from './ProductActionButton';
import { ProductPill } from './ProductPill';

const { selectors } = productSize;

const PriceRow = ({ productId }: { productId: string }) => {
  const price = useSelectorFor(selectors.selectInitialPriceShort, productId);
  const special = useSelectorFor(selectors.selectSpecialPriceShort, productId);
  return (
    <View style={styles.prices}>
      <BoldText fontSize={10} color={COLORS.light}>
        {special || price}
      </BoldText>
      {special !== '' && (
        <BoldText fontSize={9} color={COLORS.grey4} style={styles.oldPrice}>
          {price}
        </BoldText>
      )}
    </View>
  );
};

type Props = {
  postId: string;
  productId: string;
  /** The page is on a preview screen. */
  inUserProfile: boolean;
  context: string;
};

/** What the post shows, for sale. */
export function PostProductSection({ postId, productId, inUserProfile, context }: Props) {
  const sizelessSku = useSelectorFor(selectors.selectSizelessSku, productId);
  const description = useSelectorFor(selectors.selectDescription, productId);
  const product = { postId, productId, context };
  return (
    <ProductPill inUserProfile={inUserProfile}>
      <PostProductThumbnail {...product} sizelessSku={sizelessSku} />
      <View style={styles.texts}>
        <PriceRow productId={productId} />
        <PostBrandLink {...product} />
        <RegularText fontSize={8} color={COLORS.white} numberOfLines={1}>
          {description}
        </RegularText>
      </View>
      <ProductActionButton {...product} sizelessSku={sizelessSku} />
    </ProductPill>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, marginRight: 8 },
  prices: { flexDirection: 'row', alignItems: 'center' },
  oldPrice: { marginLeft: 4, textDecorationLine: 'line-through' },
});
