import { IS_IOS } from '@/config/build';
import { useAddToCart } from '@/hooks/closet/useAddToCart';
import { useMoveToCart } from '@/hooks/closet/useMoveToCart';
import { getLiveRouteKey, useOpenQuantityError } from '@/hooks/closet/useOpenQuantityError';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useGoBackSoon } from '@/hooks/core/useGoBackSoon';
import { tick } from '@/platform/haptics';
import { auth } from '@/state/account/auth';
import { _context, _sizelessSku } from '@/state/closet/constants';
import { guestProducts } from '@/state/closet/guestProducts';
import { productSize } from '@/state/closet/productSize';
import { updateProduct } from '@/state/closet/requests';

/** `rootProductId`: the size of the cart line that is being changed. */
export type Choice = { productId: string; rootProductId?: string };

const sizes = productSize.selectors;

/** Gives a cart line another size and closes the screen, or says why it can't. */
const useUpdate = ({ productId, rootProductId, liveId }: Choice & { liveId?: string }) => {
  const [updateLine, updateGuestLine] = useActions([
    updateProduct.creators.fetch,
    guestProducts.creators.update,
  ]);
  const close = useGoBackSoon();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const max = useSelectorFor(sizes.selectMaxQuantity, productId);
  const stock = useSelectorFor(sizes.selectStock, productId) ?? Infinity;
  // Units on the wish list are not in the cart, and don't add up.
  const quantity = useAppSelector(
    state =>
      sizes.selectQuantity(state, rootProductId) +
      (sizes.selectWish(state, productId) ? 0 : sizes.selectQuantity(state, productId)),
  );

  const swap = useDebounceCallback(() => {
    const replaced = rootProductId ?? productId;
    tick();
    if (isSignedIn) {
      const data = { productId: replaced, newProductId: productId, quantity };
      updateLine({ data }, { retry: true });
    } else {
      updateGuestLine({ productId, rootProductId: replaced });
    }
    close();
  }, [productId]);

  const limitError = quantity > max;
  const refuse = useOpenQuantityError({ liveId }, { limitError, limitQuantity: max });
  return limitError || quantity > stock ? refuse : swap;
};

const ROUTE = 'ProductSizeSelect';

/** What a tap on a size does. */
export const useOnPress = ({ productId, rootProductId }: Choice): (() => void) => {
  const { navigate, goBack } = useNavigation();
  const sizelessSku = useNavigationParam(ROUTE, _sizelessSku) ?? '';
  const context = useNavigationParam(ROUTE, _context);
  const liveId = useNavigationParam(ROUTE, 'liveId');
  const onSelect = useNavigationParam(ROUTE, 'onSelect');
  const onAddToCart = useNavigationParam(ROUTE, 'onAddToCart');
  const hasStock = !!useSelectorFor(sizes.selectStock, productId);
  const isOnWishList = useSelectorFor(sizes.selectIsOnWishList, productId);
  const searchInsights = useSelectorFor(sizes.selectSearchInsights, productId);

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
      routeName: 'WaitList',
      key: getLiveRouteKey(liveId, 'WaitList'),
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
