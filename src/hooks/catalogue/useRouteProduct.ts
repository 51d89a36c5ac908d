import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { _productId } from '@/state/closet/constants';
import { productSize } from '@/state/closet/productSize';

const { selectBrandId, selectBrandName } = productSizeless.selectors;

/** The product that the screen's route names, whichever screen that is. */
export const useRouteProduct = () => {
  const productId = useNavigationParam('Product', _productId);
  const sizelessSku = useAppSelector(state =>
    productSize.selectors.selectSizelessSku(state, productId),
  );
  return {
    productId,
    sizelessSku,
    sku: useAppSelector(state => productSize.selectors.selectSku(state, productId)),
    brandId: useAppSelector(state => selectBrandId(state, sizelessSku)),
    brandName: useAppSelector(state => selectBrandName(state, sizelessSku)),
  };
};
