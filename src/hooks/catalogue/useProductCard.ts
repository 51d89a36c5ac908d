import { useSelectorFor } from '@/hooks/core/store';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';

const { selectors } = productSize;

/** What every card shows of a size. The prices are texts, empty where there is none. */
export const useProductCard = (productId: string) => {
  const sizelessSku = useSelectorFor(selectors.selectSizelessSku, productId);
  return {
    sizelessSku,
    image: useSelectorFor(selectors.selectImage, productId),
    blurHash: useSelectorFor(selectors.selectBlurHash, productId),
    description: useSelectorFor(selectors.selectDescription, productId),
    initialPrice: useSelectorFor(selectors.selectInitialPrice, productId),
    specialPrice: useSelectorFor(selectors.selectSpecialPrice, productId),
    brandName: useSelectorFor(productSizeless.selectors.selectBrandName, sizelessSku),
  };
};

export type ProductCardFacts = ReturnType<typeof useProductCard>;

/** What a screen reader says of a card. */
export const getCardLabel = (card: ProductCardFacts) =>
  [card.description, card.brandName, card.specialPrice || card.initialPrice]
    .filter(Boolean)
    .join(', ');
