import { ScrollView, StyleSheet, View } from 'react-native';
import { getApiErrorCode } from '@/api/responses';
import { DoneStepIcon, UpcomingStepIcon } from '@/components/orders/Timeline/icons';
import { STEPS_COMPONENTS } from '@/components/orders/Timeline/stepComponents';
import {
  getActiveStepForOrderStatus,
  getStepsForOrderStatus,
} from '@/components/orders/Timeline/steps';
import { hitSlop } from '@/config/constants';
import { useLayout } from '@/hooks/core/layout';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation, useNavigationParam, useOnFocus } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { ORDER_ID_NAVIGATION_PARAM } from '@/state/orders/constants';
import { order } from '@/state/orders/order';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Button } from '@/ui/Button/Button';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SemiBoldText, Title } from '@/ui/Text/Text';
import { getErrorMessage } from '@/utils/errors';

function OrderHistoryButton() {
  const { navigate } = useNavigation();
  const backgroundColor = useTheme(COLORS.grey2, COLORS.grey27);
  return (
    <Button
      size="small"
      type="navButton"
      hitSlop={hitSlop}
      testID={ACCESSIBILITY.OrderHistory}
      onPress={() => navigate('EndedOrders')}
      style={{ backgroundColor }}
    >
      <SemiBoldText fontSize={10}>{t('orders.orderHistory')}</SemiBoldText>
    </Button>
  );
}

function OrderTimeline({ orderId }: { orderId: string }) {
  const status = useSelectorFor(order.selectors.selectState, orderId);
  const notEnoughItems = useSelectorFor(order.selectors.selectNotEnoughItems, orderId);
  const steps = getStepsForOrderStatus(status);
  const active = getActiveStepForOrderStatus(status, notEnoughItems);
  const current = active ? steps.indexOf(active) : -1;
  return (
    <View role="list">
      {steps.map((key, position) => {
        const { Component, Icon } = STEPS_COMPONENTS[key];
        const isActive = position === current;
        const Marker = position < current ? DoneStepIcon : UpcomingStepIcon;
        return (
          <Component
            key={key}
            orderId={orderId}
            isActive={isActive}
            Icon={isActive ? Icon : Marker}
          />
        );
      })}
    </View>
  );
}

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
  const hasFailed = useSelectorFor(order.selectors.selectItemHasFailedToLoad, orderId);
  useTryAgain(hasFailed, () => fetchOrder({ data: { orderId } }));
  const title = error ? `Error ${getApiErrorCode({ data: error }) ?? ''}` : '';
  // Not the error itself: the same one is told once, however often the order is tried again.
  useOnChange(title, () => {
    if (title) {
      show({ title, body: getErrorMessage(error) });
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
