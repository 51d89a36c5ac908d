import { useSelectorFor } from '@/hooks/core/store';
import { productSize } from '@/state/closet/productSize';
import { useCartSource } from '../catalogue/cartSource';
import { useAddToCart } from './useAddToCart';
import { useMoveToCart } from './useMoveToCart';

type Options = {
  postId: string;
  productId: string;
  context?: string;
  /** The cart has changed, or is about to. */
  onAddToCart: () => void;
};

/** What the cart button of a post's page does. */
export const useOnPress = ({ postId, productId, context, onAddToCart }: Options) => {
  const isOnWishList = useSelectorFor(productSize.selectors.selectIsOnWishList, productId);
  const source = useCartSource(postId, productId);
  const add = useAddToCart({ productId, postId, context, source, onSuccess: onAddToCart });
  const move = useMoveToCart(productId, onAddToCart);
  return isOnWishList ? move : add;
};
