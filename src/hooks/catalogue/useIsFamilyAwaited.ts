import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { productSizeless } from '@/state/catalogue/productSizeless';

const { selectIsProductFetched, selectItemError, selectItemLoading } = productSizeless.selectors;

/**
 * Whether a product's family has failed to load. It is then loaded again until it is there, for as long
 * as the customer looks at the screen.
 */
export const useIsFamilyAwaited = (sizelessSku: string | undefined) => {
  const isFetched = useSelectorFor(selectIsProductFetched, sizelessSku);
  const error = useSelectorFor(selectItemError, sizelessSku);
  const isLoading = useSelectorFor(selectItemLoading, sizelessSku);
  const fetchFamily = useAction(productSizeless.creators.fetch);
  const isAwaited = !!sizelessSku && !isFetched && !!error;
  useTryAgain(isAwaited && !isLoading, () => fetchFamily({ data: sizelessSku ?? '' }));
  return isAwaited;
};
