import { StyleSheet } from 'react-native';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useProductCard } from '@/hooks/catalogue/useProductCard';
import { useAddToCart } from '@/hooks/closet/useAddToCart';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { productSize } from '@/state/closet/productSize';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { getRoundNumber } from '@/utils/roundNumber';
import { type ResultProps, useOpenResult } from './result';
import { MainText, PICTURE_SIZE, SearchResultRow, SecondaryText } from './SearchResultRow';

const { selectors } = productSize;

const BUTTON_SLOP = 8;

function SearchCartButton({ productId }: { productId: string }) {
  const searchInsights = useSelectorFor(selectors.selectSearchInsights, productId);
  const name = useSelectorFor(selectors.selectDescription, productId) ?? '';
  const add = useAddToCart({ productId, searchInsights, source: useCartSource() });
  return (
    !useSelectorFor(selectors.selectIsOnWishList, productId) && (
      <Button
        accessibilityLabel={t('shopSearch.addToCart', { name })}
        hitSlop={BUTTON_SLOP}
        onPress={add}
        style={styles.button}
        contentContainerStyle={styles.buttonContent}
      >
        <Icon name="shoppingCart" size={18} color={COLORS.white} />
      </Button>
    )
  );
}

export function ProductResultRow({ id }: ResultProps) {
  const { sizelessSku, image, blurHash, description, brandName, initialPrice } = useProductCard(id);
  const searchInsights = useSelectorFor(selectors.selectSearchInsights, id);
  const requests = getRoundNumber(useSelectorFor(selectors.selectRequestedCount, id));
  const source = useCartSource();
  const open = useOpenResult(searchInsights);
  return (
    <SearchResultRow
      onPress={() => open('Product', { productId: id, source, sizelessSku, searchInsights })}
      picture={<RemoteImage url={image} blurHash={blurHash} tiny style={styles.picture} />}
      right={<MainText>{initialPrice}</MainText>}
      button={<SearchCartButton productId={id} />}
    >
      <SecondaryText>{description}</SecondaryText>
      <MainText>{brandName}</MainText>
      <SecondaryText>{t('shopSearch.requests', { count: requests })}</SecondaryText>
    </SearchResultRow>
  );
}

const styles = StyleSheet.create({
  picture: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.lightGray,
  },
  button: { width: 37, height: 30, borderRadius: 24 },
  buttonContent: { paddingLeft: 0, paddingRight: 0 },
});
