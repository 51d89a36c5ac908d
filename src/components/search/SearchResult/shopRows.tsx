import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useProductCard } from '@/hooks/catalogue/useProductCard';
import { useAddToCart } from '@/hooks/closet/useAddToCart';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { brand } from '@/state/catalogue/brand';
import { productSize } from '@/state/closet/productSize';
import { collection } from '@/state/discover/collection';
import { COLORS } from '@/theme/colors';
import { centred } from '@/theme/fragments';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';
import { SemiBoldText } from '@/ui/Text/Text';
import { getRoundNumber } from '@/utils/roundNumber';
import { type ResultProps, useOpenResult } from './result';
import {
  MainText,
  PICTURE_SIZE,
  SearchResultRow,
  SecondaryText,
  WIDE_PICTURE_SIZE,
} from './SearchResultRow';

const BUTTON_SLOP = 8;

function SearchCartButton({ productId }: { productId: string }) {
  const searchInsights = useSelectorFor(productSize.selectors.selectSearchInsights, productId);
  const name = useSelectorFor(productSize.selectors.selectDescription, productId) ?? '';
  const add = useAddToCart({ productId, searchInsights, source: useCartSource() });
  return (
    !useSelectorFor(productSize.selectors.selectIsOnWishList, productId) && (
      <Button
        accessibilityLabel={t('shopSearch.addToCart', { name })}
        hitSlop={BUTTON_SLOP}
        onPress={add}
        style={styles.cartButton}
        contentContainerStyle={styles.cartButtonContent}
      >
        <Icon name="shoppingCart" size={18} color={COLORS.white} />
      </Button>
    )
  );
}

export function ProductResultRow({ id }: ResultProps) {
  const { sizelessSku, image, blurHash, description, brandName, initialPrice } = useProductCard(id);
  const searchInsights = useSelectorFor(productSize.selectors.selectSearchInsights, id);
  const requests = getRoundNumber(useSelectorFor(productSize.selectors.selectRequestedCount, id));
  const source = useCartSource();
  const open = useOpenResult(searchInsights);
  return (
    <SearchResultRow
      onPress={() => open('Product', { productId: id, source, sizelessSku, searchInsights })}
      picture={<RemoteImage url={image} blurHash={blurHash} tiny style={styles.productPicture} />}
      right={<MainText>{initialPrice}</MainText>}
      button={<SearchCartButton productId={id} />}
    >
      <SecondaryText>{description}</SecondaryText>
      <MainText>{brandName}</MainText>
      <SecondaryText>{t('shopSearch.requests', { count: requests })}</SecondaryText>
    </SearchResultRow>
  );
}

type AssortmentProps = ResultProps & {
  selectors: typeof brand.selectors | typeof collection.selectors;
  picture: ReactNode;
  onPress: () => void;
};

/** The texts that the rows of brands and collections have in common. */
function AssortmentRow({ id, wide, selectors, ...row }: AssortmentProps) {
  const products = getRoundNumber(useSelectorFor(selectors.selectProductsNumber, id));
  const views = getRoundNumber(useSelectorFor(selectors.selectViews, id));
  return (
    <SearchResultRow wide={wide} {...row}>
      <SecondaryText wide={wide}>{t('shopSearch.products', { count: products })}</SecondaryText>
      <MainText wide={wide}>{useSelectorFor(selectors.selectName, id)}</MainText>
      <SecondaryText wide={wide}>{t('shopSearch.views', { count: views })}</SecondaryText>
    </SearchResultRow>
  );
}

export function BrandResultRow({ id, wide }: ResultProps) {
  const { selectors } = brand;
  const open = useOpenResult(useSelectorFor(selectors.selectSearchInsights, id));
  const image = useSelectorFor(selectors.selectImage, id);
  const blurHash = useSelectorFor(selectors.selectBlurHash, id);
  const logoUrl = useSelectorFor(selectors.selectLogo, id);
  const logo = !!logoUrl && (
    <ThumbImage url={logoUrl} transparent tiny={!wide} resizeMode="contain" style={styles.logo} />
  );
  return (
    <AssortmentRow
      {...{ id, wide, selectors }}
      onPress={() => open('Brand', { brandId: id })}
      picture={
        wide ? (
          <RemoteImage url={image} blurHash={blurHash} style={styles.widePicture}>
            <View style={[styles.veil, { backgroundColor: COLORS.transparentBlack }]}>{logo}</View>
          </RemoteImage>
        ) : (
          <View style={[styles.picture, styles.tile]}>{logo}</View>
        )
      }
    />
  );
}

export function CollectionResultRow({ id, wide }: ResultProps) {
  const { selectors } = collection;
  const open = useOpenResult(useSelectorFor(selectors.selectSearchInsights, id));
  const name = useSelectorFor(selectors.selectName, id);
  return (
    <AssortmentRow
      {...{ id, wide, selectors }}
      onPress={() => open('Collection', { collectionId: id })}
      picture={
        <RemoteImage
          url={useSelectorFor(selectors.selectImage, id)}
          blurHash={useSelectorFor(selectors.selectBlurHash, id)}
          style={wide ? styles.widePicture : styles.picture}
        >
          {wide && (
            <View aria-hidden style={[styles.veil, styles.nameVeil]}>
              <SemiBoldText numberOfLines={3} style={styles.name}>
                {name}
              </SemiBoldText>
            </View>
          )}
        </RemoteImage>
      }
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE, borderRadius: 8 },
  widePicture: { width: WIDE_PICTURE_SIZE, height: WIDE_PICTURE_SIZE, borderRadius: 8 },
  // Dark as in the brand filter: some logos are white.
  tile: { ...centred, backgroundColor: COLORS.grey22 },
  veil: { ...centred, flex: 1 },
  nameVeil: { padding: 4, backgroundColor: COLORS.greyOverlay },
  logo: { width: '80%', height: '80%' },
  name: { fontSize: 9, textAlign: 'center', color: COLORS.light },
  productPicture: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.lightGray,
  },
  cartButton: { width: 37, height: 30, borderRadius: 24 },
  cartButtonContent: { paddingLeft: 0, paddingRight: 0 },
});
