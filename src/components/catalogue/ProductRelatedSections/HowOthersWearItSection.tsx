import { useEffect } from 'react';
import { useRouteProduct } from '@/hooks/catalogue/useRouteProduct';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { FETCH_ITEMS_LIMIT, relatedPosts } from '@/state/catalogue/relatedPosts';
import { type CartButtonProps, HowOthersWearItEmpty } from './HowOthersWearItEmpty';
import { HowOthersWearItSectionView } from './HowOthersWearItSectionView';
import { useShowMoreUsersTracking } from './tracking';

const {
  selectItemsLength,
  selectPreviewItems,
  selectPositiveItemLoading,
  selectPreviewItemsShowNoMoreItems,
} = relatedPosts.selectors;

export function HowOthersWearItSection(cartButton: CartButtonProps) {
  const { navigate } = useNavigation();
  const { productId } = useRouteProduct();
  const getState = useGetState();
  const fetchPosts = useAction(relatedPosts.creators.fetch);
  useEffect(() => {
    // A deck or grid below has paged on in a longer list. A new first page would cut it short.
    if (productId && selectItemsLength(getState(), productId) <= FETCH_ITEMS_LIMIT) {
      fetchPosts({ data: { productId, limit: FETCH_ITEMS_LIMIT } });
    }
  }, [productId, getState]);

  const posts = useSelectorFor(selectPreviewItems, productId);
  const isFetching = useSelectorFor(selectPositiveItemLoading, productId);
  const isAll = useSelectorFor(selectPreviewItemsShowNoMoreItems, productId);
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
}
