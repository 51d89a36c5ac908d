import { useAppSelector } from '@/hooks/core/store';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';

const { selectImage, selectBlurHash, selectSizelessSku } = productSize.selectors;

/** What a round picture needs to show a product. */
export const useProductPicture = (productId: string | undefined) => ({
  url: useAppSelector(state => selectImage(state, productId)),
  blurHash: useAppSelector(state => selectBlurHash(state, productId)),
  name: useAppSelector(state =>
    productSizeless.selectors.selectName(state, selectSizelessSku(state, productId)),
  ),
});
