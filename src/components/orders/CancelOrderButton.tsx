import { LayoutAnimation, StyleSheet } from 'react-native';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useEvent } from '@/hooks/core/useEvent';
import { trackCancel } from '@/hooks/orders/tracking';
import { t } from '@/i18n/t';
import { showAlert } from '@/platform/alert';
import { order } from '@/state/orders/order';
import { cancelOrder } from '@/state/orders/requests';
import { COLORS } from '@/theme/colors';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import { LightText } from '@/ui/Text/Text';

type Props = ButtonProps & {
  orderId: string;
  /** Set in a list of orders, which stays open. Any other screen closes with the cancellation. */
  isPreview?: boolean;
};

/** Cancels an order after asking. */
export function CancelOrderButton({ orderId, isPreview = false, ...button }: Props) {
  // The checkout may have closed by itself while the alert was open.
  const close = useCloseScreen();
  const requestCancel = useAction(cancelOrder.creators.fetch);
  const tag = useSelectorFor(order.selectors.selectTag, orderId);
  const isLoading = useSelectorFor(cancelOrder.selectors.selectNegativeItemLoading, orderId);

  const cancel = useEvent(() => {
    requestCancel({
      data: { orderId },
      showErrorNotification: true,
      onSuccess: () => {
        LayoutAnimation.easeInEaseOut();
        trackCancel({ tag });
      },
    });
    if (!isPreview) {
      close();
    }
  });
  const ask = useDebounceCallback(() =>
    showAlert(t('orders.cancelOrderAlertTitle'), t('orders.cancelOrderAlertMessage'), [
      { text: t('orders.no'), style: 'cancel' },
      { text: t('orders.yes'), onPress: cancel },
    ]),
  );

  return (
    <Button
      outline
      type="gray"
      borderColor={COLORS.grey11}
      isLoading={isLoading}
      onPress={ask}
      style={styles.button}
      {...button}
    >
      {button.children ?? <LightText>{t('orderTimeline.cancelOrder')}</LightText>}
    </Button>
  );
}

const styles = StyleSheet.create({ button: { marginVertical: 8 } });
