import { useNavigation } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useActions } from '@/hooks/core/store';
import { useOrderId } from '@/hooks/orders/useOrderSelector';
import { auth } from '@/state/account/auth';
import { order } from '@/state/orders/order';
import { feedback } from '@/state/returns/feedback';
import { useTrackCheckout } from './useTrackCheckout';

/**
 * What follows a booked pickup or drop-off: the order is fetched again and shown over the Cart tab.
 * Answers whether it came to that; where the order can't be fetched, the form stays.
 */
export const useFinishReturn = () => {
  const orderId = useOrderId();
  const { navigate } = useNavigation();
  const trackCheckout = useTrackCheckout();
  const fetchOrder = useSend(order.creators.fetch);
  const [fetchUser, resetFeedback] = useActions([auth.creators.fetch, feedback.creators.reset]);
  return async (beforeLeaving?: () => void) => {
    trackCheckout();
    fetchUser();
    const { kind } = await fetchOrder({ data: { orderId } });
    if (kind === 'done') {
      resetFeedback();
      beforeLeaving?.();
      navigate('VirtualCloset');
      navigate('Order', { orderId });
    }
    return kind === 'done';
  };
};
