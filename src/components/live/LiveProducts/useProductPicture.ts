import { useAppSelector } from '@/hooks/core/store';
import { productSize } from '@/state/closet/productSize';

const { selectImage, selectBlurHash, selectName } = productSize.selectors;

/** What a round picture needs to show a product. */
export const useProductPicture = (productId: string | undefined) => ({
  url: useAppSelector(state => selectImage(state, productId)),
  blurHash: useAppSelector(state => selectBlurHash(state, productId)),
  name: useAppSelector(state => selectName(state, productId)),
});
