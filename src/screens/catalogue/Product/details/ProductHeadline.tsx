import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useNavigation } from '@/hooks/core/navigation';
import { useGetState, useSelectorFor } from '@/hooks/core/store';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { brand } from '@/state/catalogue/brand';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import { useProductId, useShownFamily, useShownSize } from '../hooks/shown';
import { ProductHeadlinePlaceholder, ProductHeadlineView } from './ProductHeadlineView';

/** What the product is, whose it is, and what it costs. */
export function ProductHeadline() {
  const { navigate } = useNavigation();
  const getState = useGetState();
  const dispatch = useDispatch();
  const productId = useProductId();
  const brandId = useShownFamily(productSizeless.selectors.selectBrandId);
  // Only the brand's own answer says whether it has a page.
  useEffect(() => {
    if (brandId && brand.selectors.selectIsIncomplete(getState(), brandId)) {
      dispatch(brand.creators.fetch({ data: brandId }));
    }
  }, [brandId]);
  const hasPage = useSelectorFor(brand.selectors.selectIsAvailable, brandId);
  const openBrand = () =>
    navigate('Brand', { brandId, productId, context: TRACKING_CONTEXT.ITEM_LOADED_LABEL });

  const brandName = useShownFamily(productSizeless.selectors.selectBrandName);
  const facts = {
    description: useShownSize(productSize.selectors.selectDescription),
    initialPrice: useShownSize(productSize.selectors.selectInitialPrice),
    specialPrice: useShownSize(productSize.selectors.selectSpecialPrice),
    color: useShownFamily(productSizeless.selectors.selectColorType),
  };
  return brandName ? (
    <ProductHeadlineView
      {...facts}
      brandName={brandName}
      onBrandPress={hasPage ? openBrand : undefined}
    />
  ) : (
    <ProductHeadlinePlaceholder />
  );
}
