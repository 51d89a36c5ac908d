import { useDispatch } from 'react-redux';
import { ClosetCartList } from '@/components/closet/ClosetCartList/ClosetCartList';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useOnFocus } from '@/hooks/core/navigation';
import { useCallbackOnce } from '@/hooks/core/render';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { closetBadge } from '@/state/closet/closetBadge';
import { closetCart } from '@/state/closet/closetCart';
import { guestProducts } from '@/state/closet/guestProducts';
import { setGuestVirtualCloset } from '@/state/closet/requests';
import { GuestCart } from './GuestCart';

const { selectLoading, selectError, selectIsInCart } = closetCart.selectors;

/**
 * Guest lines that outlast a sign-in failed to reach the account, or only their answer was lost.
 * Once the server's cart is known, those that it lacks are sent one more time.
 */
const useResendGuestLines = () => {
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

export function ClosetToTryPage() {
  useOnFocus(useAction(closetBadge.creators.reset));
  return useAppSelector(auth.selectors.selectIsAuthenticated) ? <CustomerCart /> : <GuestCart />;
}

function CustomerCart() {
  useResendGuestLines();
  return <ClosetCartList />;
}
