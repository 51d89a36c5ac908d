/*
 * Gathers from the store what analytics is told of a shared post, or gives undefined without a
 * post id. The brand name is reached by steps: from the post to its item, then to the sizeless
 * SKU, then to the brand.
 */
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';

/** What analytics learns of a post that somebody shares. */
export const getSharedPost = (state: AppState, postId: string | undefined) => {
  if (!postId) {
    return undefined;
  }
  const itemId = post.selectors.selectProduct(state, postId);
  const sizelessSku = productSize.selectors.selectSizelessSku(state, itemId);
  return {
    postId,
    type: post.selectors.selectTrackingType(state, postId),
    itemId,
    brandName: productSizeless.selectors.selectBrandName(state, sizelessSku),
    posterId: post.selectors.selectUser(state, postId),
  };
};
