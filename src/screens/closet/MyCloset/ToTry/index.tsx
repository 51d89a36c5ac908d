/*
 * Chooses between the account's cart and the guest's by sign-in state and resets the closet badge
 * on focus. The resend hook is mounted only in the customer branch, so it never runs for a guest.
 */
import { ClosetCartList } from '@/components/closet/ClosetCartList/ClosetCartList';
import { useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { closetBadge } from '@/state/closet/closetBadge';
import { GuestCart } from './GuestCart';
import { useResendGuestLines } from './useResendGuestLines';

export function ClosetToTryPage() {
  useOnFocus(useAction(closetBadge.creators.reset));
  return useAppSelector(auth.selectors.selectIsAuthenticated) ? <CustomerCart /> : <GuestCart />;
}

function CustomerCart() {
  useResendGuestLines();
  return <ClosetCartList />;
}
