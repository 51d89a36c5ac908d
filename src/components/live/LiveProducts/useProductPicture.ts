import { useSelectorFor } from '@/hooks/core/store';
import { productSize } from '@/state/closet/productSize';

const { selectImage, selectBlurHash, selectDescription } = productSize.selectors;

/** What a round picture needs to show a product, and to say what it is. */
export const useProductPicture = (productId: string | undefined) => ({
  url: useSelectorFor(selectImage, productId),
  blurHash: useSelectorFor(selectBlurHash, productId),
  name: useSelectorFor(selectDescription, productId),
});
