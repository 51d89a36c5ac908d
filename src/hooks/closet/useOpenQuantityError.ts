import { useCallback } from 'react';
import { useNavigation } from '@/hooks/core/navigation';
import { MODAL_NAMES } from '@/routes/names';
import type { RouteParams } from '@/routes/params';

/** Says why no more units of a size go into the cart. */
export const useOpenQuantityError = () => {
  const { navigate } = useNavigation();
  return useCallback(
    (params: RouteParams<'QuantityError'> = {}) =>
      navigate({
        routeName: MODAL_NAMES.QUANTITY_ERROR,
        params,
        key: MODAL_NAMES.QUANTITY_ERROR,
      }),
    [navigate],
  );
};
