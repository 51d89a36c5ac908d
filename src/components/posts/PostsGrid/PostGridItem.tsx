/*
 * Links a grid tile to the deck of related looks. What the deck needs is gathered from the post,
 * the parameters of the surrounding screen and the cart source, while `usePostTileTracking`
 * supplies the context and the long press.
 */
import { PostTile, type PostTileProps } from '@/components/posts/PostTile/PostTile';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation, useRabbitHoleKey, useRouteParams } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import type { RouteParams } from '@/routes/params';
import { post } from '@/state/posts/post';
import { usePostTileTracking } from './usePostTileTracking';

type Props = Pick<
  PostTileProps,
  'postId' | 'style' | 'showVoteResult' | 'horizontal' | 'hideDiscover'
>;

/** What the grid's own screen may have been opened with. */
type ScreenParams = Pick<
  NonNullable<RouteParams<'RelatedPostPreview'>>,
  'brandId' | 'productId' | 'boxId' | 'rootScrollToTop'
>;

/** A tile that opens its look among the related ones, and its author after a long press. */
export function PostGridItem({ postId, ...look }: Props) {
  const { navigate } = useNavigation();
  const key = useRabbitHoleKey();
  const source = useCartSource();
  // A screen may have no parameters, and destructuring undefined would throw. The cast checks
  // nothing, so each field can be undefined.
  const { brandId, productId, boxId, rootScrollToTop } = (useRouteParams() ?? {}) as ScreenParams;
  const ownProduct = useSelectorFor(post.selectors.selectProduct, postId);
  const { onPressContext, openAuthor } = usePostTileTracking(postId);

  // Debounced, so that two quick presses open one deck. A product given by the screen goes before
  // the post's own: `shown` wins over `dress`.
  const open = useDebounceCallback(() =>
    navigate({
      routeName: 'RelatedPostPreview',
      params: {
        postId,
        context: onPressContext,
        brandId,
        relatedProductId: productId || ownProduct,
        boxId,
        rootScrollToTop,
        source,
      },
      key,
    }),
  );
  return <PostTile {...look} postId={postId} onPress={open} onLongPress={openAuthor} />;
}
