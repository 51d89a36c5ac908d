import { useCallback } from 'react';
import { MODAL_NAMES, type RouteParams } from '@/navigation/names';
import { useNavigation } from '../navigation';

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
