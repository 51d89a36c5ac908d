import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useActions, useGetState } from '@/hooks/core/store';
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

const { selectIsCC, selectIsWithCustomer, selectItemLoading } = order.selectors;
const { selectKeepsAll } = feedback.selectors;

/** Pays for a box of which nothing goes back, or leads on to the return. */
export function SummaryConfirmButton() {
  const orderId = useOrderId();
  const getState = useGetState();
  const { navigate } = useNavigation();
  const { keepAll, isPaying } = useKeepAll();
  const keepsAll = useOrderSelector(selectKeepsAll);
  const isByCard = useOrderSelector(selectIsCC);
  const isWithCustomer = useOrderSelector(selectIsWithCustomer);

  const confirm = () => {
    const state = getState();
    // Until the server has answered the feedback, nobody knows what is to be paid.
    if (!sendFeedback.selectors.selectIsAnswered(state)) {
      return;
    }
    if (!selectIsWithCustomer(state, orderId)) {
      // It was paid for after an earlier visit had ended.
      navigate('VirtualCloset');
    } else if (!selectKeepsAll(state, orderId)) {
      navigate('ReturnMethod', { orderId });
    } else if (!orderKeepAll.selectors.selectLoading(state)) {
      void keepAll();
    }
  };
  return (
    <Button
      size="large"
      testID={ACCESSIBILITY.SummaryContinueButton}
      disabled={useOrderSelector(selectItemLoading)}
      isLoading={isPaying}
      onPress={confirm}
      style={styles.button}
    >
      {t(keepsAll && isByCard && isWithCustomer ? 'summary.confirmAndPay' : 'summary.confirm')}
    </Button>
  );
}

const useKeepAll = () => {
  const orderId = useOrderId();
  const { navigate } = useNavigation();
  const trackCheckout = useTrackCheckout();
  const { showRate } = useShowAppReviewUtils();
  const pay = useSend(orderKeepAll.creators.fetch);
  const fetchOrders = useSend(activeOrders.creators.fetch);
  const [fetchUser, resetFeedback] = useActions([auth.creators.fetch, feedback.creators.reset]);
  const [isPaying, setIsPaying] = useState(false);

  const keepAll = async () => {
    setIsPaying(true);
    const payment = pay({
      data: { orderId },
      showErrorNotification: true,
      onSuccess: () => {
        trackCheckout();
        fetchUser();
        resetFeedback();
      },
    });
    // The list waits for the payment, and tells how the box stands whatever came of that.
    const list = fetchOrders();
    // The box is settled, whether or not the list can be read again.
    if ((await payment).kind === 'done' && (await list).kind !== 'dropped') {
      navigate('VirtualCloset');
      showRate();
    }
    setIsPaying(false);
  };
  return { keepAll, isPaying };
};

const styles = StyleSheet.create({ button: { marginTop: 24 } });
