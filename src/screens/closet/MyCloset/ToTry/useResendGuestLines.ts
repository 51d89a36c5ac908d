import { useDispatch } from 'react-redux';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useCallbackOnce } from '@/hooks/core/render';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { closetCart } from '@/state/closet/closetCart';
import { guestProducts } from '@/state/closet/guestProducts';
import { setGuestVirtualCloset } from '@/state/closet/requests';

const { selectLoading, selectError, selectIsInCart } = closetCart.selectors;

/**
 * Guest lines that outlast a sign-in failed to reach the account, or only their answer was lost.
 * Once the server's cart is known, those that it lacks are sent one more time.
 */
export const useResendGuestLines = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const resend = useCallbackOnce(() => {
    const data = guestProducts.selectors
      .selectItemsArray(getState())
      .filter(({ productItemId }) => !selectIsInCart(getState(), productItemId));
    const onSuccess = () => dispatch(closetCart.creators.fetch());
    dispatch(
      data.length > 0
        ? setGuestVirtualCloset.creators.fetch({ data, onSuccess })
        : guestProducts.creators.clear(),
    );
  });
  const hasLoaded = useAppSelector(state => selectLoading(state) === false && !selectError(state));
  useOnChange(hasLoaded, () => {
    if (hasLoaded && !setGuestVirtualCloset.selectors.selectLoading(getState())) {
      resend();
    }
  });
};
