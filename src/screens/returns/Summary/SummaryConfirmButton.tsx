import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useGetState } from '@/hooks/core/store';
import { useOrderId, useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { useTrackCheckout } from '@/hooks/returns/useTrackCheckout';
import { useShowAppReviewUtils } from '@/hooks/shell/appReview';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { activeOrders } from '@/state/orders/activeOrders';
import { order } from '@/state/orders/order';
import { feedback } from '@/state/returns/feedback';
import { orderKeepAll, sendFeedback } from '@/state/returns/requests';
import { ACCESSIBILITY } from '@/theme/ids';
import { Button } from '@/ui/Button/Button';
import { selectIsOrderChanging } from './selectIsOrderChanging';

const { selectKeepsAllItems, selectIsCC, selectItemError } = order.selectors;

/** Pays for a box of which nothing goes back, or leads on to the return. */
export function SummaryConfirmButton() {
  const orderId = useOrderId();
  const getState = useGetState();
  const { navigate } = useNavigation();
  const { keepAll, isLoading } = useKeepAll();
  const keepsAll = useOrderSelector(selectKeepsAllItems);
  const isByCard = useOrderSelector(selectIsCC);

  const confirm = () => {
    const state = getState();
    // Until the server has answered the feedback, a box with returns still reads as kept in full.
    if (!sendFeedback.selectors.selectIsAnswered(state)) {
      return;
    }
    if (!selectKeepsAllItems(state, orderId)) {
      navigate('ReturnMethod', { orderId });
    } else if (!orderKeepAll.selectors.selectLoading(state)) {
      keepAll();
    }
  };
  return (
    <Button
      size="large"
      testID={ACCESSIBILITY.SummaryContinueButton}
      disabled={useOrderSelector(selectIsOrderChanging)}
      isLoading={isLoading}
      onPress={confirm}
      style={styles.button}
    >
      {t(keepsAll && isByCard ? 'summary.confirmAndPay' : 'summary.confirm')}
    </Button>
  );
}

const useKeepAll = () => {
  const orderId = useOrderId();
  const { navigate } = useNavigation();
  const trackCheckout = useTrackCheckout();
  const { showRate } = useShowAppReviewUtils();
  const [send, fetchUser, fetchOrders, resetFeedback] = useActions([
    orderKeepAll.creators.fetch,
    auth.creators.fetch,
    activeOrders.creators.fetch,
    feedback.creators.reset,
  ]);
  const [isLoading, setIsLoading] = useState(false);
  const orderError = useOrderSelector(selectItemError);
  useOnChange(orderError, () => orderError && setIsLoading(false));
  // A changed quantity drops the request without an outcome.
  const isSending = useAppSelector(sendFeedback.selectors.selectLoading);
  useOnChange(isSending, () => isSending && setIsLoading(false));

  const leave = () => {
    setIsLoading(false);
    resetFeedback();
    navigate('VirtualCloset');
    showRate();
  };
  const keepAll = () => {
    setIsLoading(true);
    send({
      data: { orderId },
      showErrorNotification: true,
      onError: () => setIsLoading(false),
      onSuccess: () => {
        trackCheckout();
        fetchUser();
        // The box is settled, whether or not the list can be read again.
        fetchOrders({ onSuccess: leave, onError: leave });
      },
    });
  };
  return { keepAll, isLoading };
};

const styles = StyleSheet.create({ button: { marginTop: 24 } });
