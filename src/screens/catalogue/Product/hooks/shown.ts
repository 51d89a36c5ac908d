import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { productSize } from '@/state/closet/productSize';
import type { AppState } from '@/state/kit';

// The page's selection lives in its route: the pickers change it, and every section follows.

type Selector<Value> = (state: AppState, key: string | undefined) => Value;

export const useProductId = () => useNavigationParam('Product', 'productId');
export const useSizelessSku = () => useNavigationParam('Product', 'sizelessSku');

/** One fact of the size that the page shows. */
export const useShownSize = <Value>(select: Selector<Value>) => {
  const productId = useProductId();
  return useSelectorFor(select, productId);
};

/** One fact of the family that the page shows: the product in one colour. */
export const useShownFamily = <Value>(select: Selector<Value>) => {
  const sizelessSku = useSizelessSku();
  return useSelectorFor(select, sizelessSku);
};

/** What the shown size costs, in dollars. */
export const useShownPrice = () => {
  const special = useShownSize(productSize.selectors.selectSpecialPriceRaw);
  const list = useShownSize(productSize.selectors.selectInitialPriceRaw);
  return { price: special ?? list, hasDiscount: special !== undefined };
};
