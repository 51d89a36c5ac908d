import { memo, useCallback } from 'react';
import { PostTile } from '@/components/posts/PostTile/PostTile';
import { useBrandFollowState } from '@/hooks/catalogue/brandFollow';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { brand } from '@/state/catalogue/brand';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { ACCESSIBILITY } from '@/theme/ids';
import { getRoundNumber } from '@/utils/roundNumber';
import { BrandSectionCardView } from './BrandSectionCardView';

const selectBrandOfPost = (state: AppState, postId: string) => {
  const productId = post.selectors.selectProduct(state, postId);
  const sizelessSku = productSize.selectors.selectSizelessSku(state, productId);
  return productSizeless.selectors.selectBrandId(state, sizelessSku);
};

type SlideProps = { postId: string; posts: readonly string[] };

/** One post of a brand's strip. It opens among the others. */
function BrandPostSlide({ postId, posts }: SlideProps) {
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

const useSlideBrandsTracking = ({ brandId }: { brandId: string | undefined }) => {
  const trackTapped = useTappedEvent();
  const { brandName, followerCount, isFollowing } = useBrandFollowState(brandId);
  return useEvent(() =>
    trackTapped(ACTION_NAMES.SLIDE_BRANDS_ITEM, {
      brandId,
      brandName,
      followerCount,
      isFollowing: BOOL_MAPPING[`${isFollowing}`],
    }),
  );
};

type Props = { brandId: string | undefined; posts: readonly string[] };

/** A brand with its follow button, above a strip of its posts. Inert until the brand is known. */
export const BrandSectionCard = memo(function BrandSectionCard({ brandId, posts }: Props) {
  const { navigate } = useNavigation();
  const { brandName, followerCount: count } = useBrandFollowState(brandId);
  const logo = useSelectorFor(brand.selectors.selectLogo, brandId);
  const trackSlide = useSlideBrandsTracking({ brandId });
  const renderItem = useCallback(
    ({ item }: { item: string }) => <BrandPostSlide postId={item} posts={posts} />,
    [posts],
  );
  return (
    <BrandSectionCardView
      brandId={brandId}
      name={brandName}
      logo={logo}
      followersCount={t('brands.numberOfFollowers', { count, n: getRoundNumber(count) })}
      posts={posts}
      renderItem={renderItem}
      onPress={brandId ? () => navigate('Brand', { brandId }) : undefined}
      onScrollBeginDrag={trackSlide}
      testID={ACCESSIBILITY.Brand}
    />
  );
});
