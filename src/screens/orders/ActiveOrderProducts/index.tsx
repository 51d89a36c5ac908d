import { ScrollView, StyleSheet, View } from 'react-native';
import { OrderSummaryTotals } from '@/components/orders/OrderTotals/OrderSummaryTotals';
import { dividerHeight } from '@/config/screen';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction } from '@/hooks/core/store';
import { useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { t } from '@/i18n/t';
import { ORDER_ID_NAVIGATION_PARAM } from '@/state/orders/constants';
import { order } from '@/state/orders/order';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SemiBoldText } from '@/ui/Text/Text';
import { ActiveOrderItemRow } from './ActiveOrderItemRow';

/** The items of an order, ended or not, and its totals. A box holds too few to need a list. */
export default function ActiveOrderProducts() {
  const orderId = useNavigationParam('ActiveOrderProducts', ORDER_ID_NAVIGATION_PARAM) ?? '';
  const orderID = useOrderSelector(order.selectors.selectOrderMivoId);
  const ids = useOrderSelector(order.selectors.selectItems);
  const fetch = useAction(order.creators.fetch);
  useMountEffect(() => fetch({ data: { orderId } }));
  return (
    <ScreenHeader title={t('activeOrders.currentOrder', { orderID })} headerLeft={BackButton}>
      <ScrollView contentContainerStyle={styles.content}>
        <SemiBoldText fontSize={12} color={COLORS.grey5} style={styles.count}>
          {t('orders.itemsInActiveOrderCount', { count: ids.length })}
        </SemiBoldText>
        <View style={styles.rows}>
          {ids.map(id => (
            <ActiveOrderItemRow key={id} closetId={id} />
          ))}
        </View>
        <OrderSummaryTotals />
      </ScrollView>
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  count: { padding: 16 },
  rows: { flexGrow: 1, gap: dividerHeight },
});
