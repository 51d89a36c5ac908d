import { useEffect } from 'react';
import { useRouteProduct } from '@/hooks/catalogue/useRouteProduct';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { FETCH_ITEMS_LIMIT, relatedPosts } from '@/state/catalogue/relatedPosts';
import { type CartButtonProps, HowOthersWearItEmpty } from './HowOthersWearItEmpty';
import { HowOthersWearItSectionView } from './HowOthersWearItSectionView';
import { useShowMoreUsersTracking } from './tracking';

const { selectPreviewItems, selectPositiveItemLoading, selectPreviewItemsShowNoMoreItems } =
  relatedPosts.selectors;

export const HowOthersWearItSection = (cartButton: CartButtonProps) => {
  const { navigate } = useNavigation();
  const { productId } = useRouteProduct();
  const fetchPosts = useAction(relatedPosts.creators.fetch);
  useEffect(() => {
    if (productId) {
      fetchPosts({ data: { productId, limit: FETCH_ITEMS_LIMIT } });
    }
  }, [productId]);

  const posts = useAppSelector(state => selectPreviewItems(state, productId));
  const isFetching = useAppSelector(state => selectPositiveItemLoading(state, productId));
  const isAll = useAppSelector(state => selectPreviewItemsShowNoMoreItems(state, productId));
  const trackShowMore = useShowMoreUsersTracking();
  const showMore = useDebounceCallback(() => {
    trackShowMore();
    navigate('HowOthersWearIt', { productId });
  });

  const isEmpty = posts.length === 0;
  return isEmpty && !isFetching ? (
    <HowOthersWearItEmpty {...cartButton} />
  ) : (
    <HowOthersWearItSectionView
      data={posts}
      isLoading={isEmpty}
      showNoMoreReviews={isAll}
      showMorePress={showMore}
    />
  );
};
