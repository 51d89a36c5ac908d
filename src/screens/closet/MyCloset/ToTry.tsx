/*
 * Shows the cart page for whoever is using the app: the account's cart list for a signed-in
 * customer, the locally kept cart for a guest. For a customer it also reconciles leftover guest
 * lines with the account. A load of the cart triggers a comparison, the missing lines go out in
 * one request, and success drops them locally and loads the cart again.
 */
import { useDispatch } from 'react-redux';
import { ClosetCartList } from '@/components/closet/ClosetCartList/ClosetCartList';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { auth } from '@/state/account/auth';
import { closetBadge } from '@/state/closet/closetBadge';
import { closetCart } from '@/state/closet/closetCart';
import { guestProducts } from '@/state/closet/guestProducts';
import { setGuestVirtualCloset } from '@/state/closet/requests';
import { GuestCart } from './GuestCart';

const { selectLoading, selectError, selectIsInCart } = closetCart.selectors;

/**
 * Guest lines that outlast a sign-in failed to reach the account, or only their answer was lost. Each
 * time that the server's cart is known, those that it lacks are sent again.
 */
const useResendGuestLines = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const fetchCart = () => dispatch(closetCart.creators.fetch());
  const hasLines = useAppSelector(guestProducts.selectors.selectHasItems);
  // An error counts only while no cart load is running, since that load ends in a new comparison
  // anyway.
  const hasFailed = useAppSelector(
    state => !!setGuestVirtualCloset.selectors.selectError(state) && !selectLoading(state),
  );
  // The retry fetches the cart instead of sending the lines directly, so lines that did arrive are
  // filtered out first.
  useTryAgain(hasLines && hasFailed, fetchCart);

  // The strict comparison with false keeps a loading value that is still undefined from passing as
  // a loaded cart.
  const hasLoaded = useAppSelector(state => selectLoading(state) === false && !selectError(state));
  useOnChange(hasLoaded, () => {
    if (!hasLoaded || !hasLines || setGuestVirtualCloset.selectors.selectLoading(getState())) {
      return;
    }
    // With guest lines A, B and C and a server cart that holds B, only A and C are sent.
    const data = guestProducts.selectors
      .selectItemsArray(getState())
      .filter(({ productItemId }) => !selectIsInCart(getState(), productItemId));
    const onSuccess = () => {
      dispatch(guestProducts.creators.endMove(data));
      fetchCart();
    };
    // When the cart already holds each guest line, nothing is sent and the local copies are
    // cleared.
    dispatch(
      data.length > 0
        ? setGuestVirtualCloset.creators.fetch({ data, onSuccess })
        : guestProducts.creators.clear(),
    );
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
