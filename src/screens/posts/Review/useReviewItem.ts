import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useAppSelector } from '@/hooks/core/store';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';

/** The item that a post reviews, as its page and its size picker are opened with it. */
export const useReviewItem = (postId: string | undefined) => {
  const productId = useAppSelector(state => post.selectors.selectProduct(state, postId));
  return {
    postId,
    productId,
    sizelessSku: useAppSelector(state => productSize.selectors.selectSizelessSku(state, productId)),
    context: TRACKING_CONTEXT.REVIEW,
    source: useCartSource(),
  };
};
