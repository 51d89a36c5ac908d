import { PostTile } from '@/components/posts/PostTile/PostTile';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';

const selectBrandOfPost = (state: AppState, postId: string) => {
  const productId = post.selectors.selectProduct(state, postId);
  const sizelessSku = productSize.selectors.selectSizelessSku(state, productId);
  return productSizeless.selectors.selectBrandId(state, sizelessSku);
};

type Props = { postId: string; posts: readonly string[] };

/** One post of a brand's strip. It opens among the others. */
export function BrandPostSlide({ postId, posts }: Props) {
  const { navigate } = useNavigation();
  const brandId = useSelectorFor(selectBrandOfPost, postId);
  const open = () =>
    navigate({
      routeName: 'BrandPostPreview',
      params: { postId, data: posts, brandId },
      key: `${brandId ?? ''}-${postId}`,
    });
  return <PostTile postId={postId} showVoteResult={false} horizontal hideDiscover onPress={open} />;
}
