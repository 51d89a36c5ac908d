import { IS_IOS } from '@/config/build';
import { useAddToCart } from '@/hooks/closet/useAddToCart';
import { useMoveToCart } from '@/hooks/closet/useMoveToCart';
import { getLiveRouteKey } from '@/hooks/closet/useOpenQuantityError';
import { useUpdate } from '@/hooks/closet/useUpdate';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useGoBackSoon } from '@/hooks/core/useGoBackSoon';
import { MODAL_NAMES } from '@/routes/names';
import { _context, _sizelessSku } from '@/state/closet/constants';
import { productSize } from '@/state/closet/productSize';

/** `rootProductId`: the size of the cart line that is being changed. */
export type Choice = { productId: string; rootProductId?: string };

const ROUTE = MODAL_NAMES.PRODUCT_SIZE_SELECT;
const { selectStock, selectIsOnWishList, selectSearchInsights } = productSize.selectors;

/** What a tap on a size does. */
export const useOnPress = ({ productId, rootProductId }: Choice): (() => void) => {
  const { navigate, goBack } = useNavigation();
  const sizelessSku = useNavigationParam(ROUTE, _sizelessSku) ?? '';
  const context = useNavigationParam(ROUTE, _context);
  const liveId = useNavigationParam(ROUTE, 'liveId');
  const onSelect = useNavigationParam(ROUTE, 'onSelect');
  const onAddToCart = useNavigationParam(ROUTE, 'onAddToCart');
  const hasStock = !!useSelectorFor(selectStock, productId);
  const isOnWishList = useSelectorFor(selectIsOnWishList, productId);
  const searchInsights = useSelectorFor(selectSearchInsights, productId);

  const goBackSoon = useGoBackSoon();
  const close = IS_IOS ? goBack : goBackSoon;
  const afterAdd = () => {
    onAddToCart?.();
    close();
  };
  const select = useDebounceCallback(() => {
    close();
    onSelect?.(productId);
  });
  const waitFor = () =>
    navigate({
      routeName: MODAL_NAMES.WAIT_LIST,
      key: getLiveRouteKey(liveId, MODAL_NAMES.WAIT_LIST),
      params: { sizelessSku, context },
    });
  const swap = useUpdate({ productId, rootProductId, liveId });
  const move = useMoveToCart(productId, afterAdd);
  const add = useAddToCart({
    productId,
    context,
    liveId,
    postId: useNavigationParam(ROUTE, 'postId'),
    source: useNavigationParam(ROUTE, 'source'),
    searchInsights: useNavigationParam(ROUTE, 'trackClicks') ? searchInsights : undefined,
    onSuccess: afterAdd,
  });

  if (onSelect) {
    return select;
  }
  if (!hasStock) {
    return waitFor;
  }
  if (rootProductId) {
    return swap;
  }
  return isOnWishList ? move : add;
};
