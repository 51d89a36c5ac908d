import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation } from '@/hooks/core/navigation';

/** Opens a product of a show. Its key keeps one show from stacking two of them. */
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
