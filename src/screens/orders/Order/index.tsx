import { ScrollView, StyleSheet } from 'react-native';
import { getApiErrorCode } from '@/api/responses';
import { useLayout } from '@/hooks/core/layout';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigationParam, useOnFocus } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { ORDER_ID_NAVIGATION_PARAM } from '@/state/orders/constants';
import { order } from '@/state/orders/order';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { Title } from '@/ui/Text/Text';
import { getErrorMessage } from '@/utils/errors';
import { OrderHistoryButton } from './OrderHistoryButton';
import { OrderTimeline } from './OrderTimeline';

/** One order, from its placing to the return of its box. */
export default function OrderScreen() {
  const orderId = useNavigationParam('Order', ORDER_ID_NAVIGATION_PARAM) ?? '';
  const { bottomInset } = useLayout();
  const { show } = useNotification();
  const fetchOrder = useAction(order.creators.fetch);
  const fetchUser = useAction(auth.creators.fetch);
  const orderID = useSelectorFor(order.selectors.selectOrderMivoId, orderId);
  const error = useSelectorFor(order.selectors.selectItemError, orderId);

  useOnFocus(() => {
    fetchOrder({ data: { orderId } });
    fetchUser();
  }, [orderId]);
  useOnChange(error, () => {
    if (error) {
      show({
        title: `Error ${getApiErrorCode({ data: error }) ?? ''}`,
        body: getErrorMessage(error),
      });
    }
  });

  return (
    <ScreenHeader headerLeft={BackButton} headerRight={OrderHistoryButton}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: 16 + bottomInset }]}>
        <Title role="heading" numberOfLines={1} style={styles.title}>
          {t('orders.yourMivoBox', { orderID })}
        </Title>
        <OrderTimeline orderId={orderId} />
      </ScrollView>
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 8 },
  title: { fontSize: 16, lineHeight: 24, marginTop: 8, marginBottom: 16, textAlign: 'left' },
});
