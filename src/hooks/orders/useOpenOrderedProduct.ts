import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { closetItem } from '@/state/orders/closetItem';

/** Opens the product page of an item in an order's summary. */
export const useOpenOrderedProduct = (closetId: string) => {
  const { navigate } = useNavigation();
  const getState = useGetState();
  const source = useCartSource();
  return () =>
    navigate('Product', {
      productId: closetItem.selectors.selectProductId(getState(), closetId),
      sizelessSku: closetItem.selectors.selectSizelessSku(getState(), closetId),
      context: TRACKING_CONTEXT.ORDER_SUMMARY,
      origin: TRACKING_CONTEXT.ORDER_HISTORY,
      source,
    });
};
