import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { productSize } from '@/state/closet/productSize';

/** Opens a product of a show. The route's key keeps a double tap from opening it twice. */
export const useOpenProduct = (liveId: string | undefined, context: string) => {
  const { navigate } = useNavigation();
  const source = useCartSource();
  return (productId: string | undefined, sizelessSku: string | undefined) =>
    navigate({
      routeName: 'Product',
      key: `${liveId}Product`,
      params: { liveId, productId, sizelessSku, context, source },
    });
};

const { selectImage, selectBlurHash, selectDescription } = productSize.selectors;

/** What a round picture needs to show a product, and to say what it is. */
export const useProductPicture = (productId: string | undefined) => ({
  url: useSelectorFor(selectImage, productId),
  blurHash: useSelectorFor(selectBlurHash, productId),
  name: useSelectorFor(selectDescription, productId),
});
