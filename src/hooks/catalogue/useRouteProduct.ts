/*
 * Reads the product's id from the route and looks up the rest in the store: the id gives the sku
 * and the sizeless sku, and the sizeless sku gives the brand.
 */
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { _productId } from '@/state/closet/constants';
import { productSize } from '@/state/closet/productSize';

const { selectBrandId, selectBrandName } = productSizeless.selectors;

/** The product that the screen's route names, whichever screen that is. */
export const useRouteProduct = () => {
  const productId = useNavigationParam('Product', _productId);
  // Needed before the brand lookups, which go by this key and not by the product's id.
  const sizelessSku = useSelectorFor(productSize.selectors.selectSizelessSku, productId);
  return {
    productId,
    sizelessSku,
    sku: useSelectorFor(productSize.selectors.selectSku, productId),
    brandId: useSelectorFor(selectBrandId, sizelessSku),
    brandName: useSelectorFor(selectBrandName, sizelessSku),
  };
};
