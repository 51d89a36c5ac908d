import { useEffect } from 'react';
import { useRouteProduct } from '@/hooks/catalogue/useRouteProduct';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { ITEMS_PREVIEW_LIMIT } from '@/state/catalogue/constants';
import { relatedItems } from '@/state/catalogue/relatedItems';
import { ProductsSliderSection } from './ProductsSliderSection';
import { useSimilarProductsTracking } from './tracking';

const { selectPreviewItems, selectPositiveItemLoading } = relatedItems.selectors;

export function SimilarProductsSection() {
  const { navigate } = useNavigation();
  const { productId } = useRouteProduct();
  const fetchItems = useAction(relatedItems.creators.fetch);
  useEffect(() => {
    if (productId) {
      fetchItems({ data: { productId, limit: ITEMS_PREVIEW_LIMIT } });
    }
  }, [productId]);

  const items = useSelectorFor(selectPreviewItems, productId);
  const isFetching = useSelectorFor(selectPositiveItemLoading, productId);
  const { trackShowMoreProduct, trackSlideSimilarProduct } = useSimilarProductsTracking();
  const trackSlide = useDebounceCallback(trackSlideSimilarProduct);
  const showMore = useDebounceCallback(() => {
    if (productId) {
      trackShowMoreProduct();
      navigate('SimilarProducts', { productId, id: productId, data: { productId } });
    }
  });

  const isEmpty = items.length === 0;
  return isEmpty && !isFetching ? null : (
    <ProductsSliderSection
      data={items}
      title={t('discover.similarProducts')}
      isLoading={isEmpty}
      showMorePress={showMore}
      onScrollBeginDrag={trackSlide}
    />
  );
}
