import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useSelectorFor } from '@/hooks/core/store';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';

/** The item that a post reviews, as its page and its size picker are opened with it. */
export const useReviewItem = (postId: string | undefined) => {
  const productId = useSelectorFor(post.selectors.selectProduct, postId);
  return {
    postId,
    productId,
    sizelessSku: useSelectorFor(productSize.selectors.selectSizelessSku, productId),
    context: TRACKING_CONTEXT.REVIEW,
    source: useCartSource(),
  };
};
