import { View } from 'react-native';
import { OrderPlaceholder } from '@/components/orders/OrderPlaceholder';
import type { StepProps } from '@/components/orders/Timeline/OrderTimelineStep';
import { STEPS_COMPONENTS } from '@/components/orders/Timeline/stepComponents';
import { getActiveStepForOrderStatus } from '@/components/orders/Timeline/steps';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigation, useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { activeOrders } from '@/state/orders/activeOrders';
import { order } from '@/state/orders/order';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Button } from '@/ui/Button/Button';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

const BUTTON_HEIGHT = 32;

/** The order's current step, with the ways to its items and to its timeline on the lower edge. */
function ActiveOrderCard({ orderId }: { orderId: string }) {
  const styles = useStyles();
  const { navigate } = useNavigation();
  const orderID = useSelectorFor(order.selectors.selectOrderMivoId, orderId);
  const step = getActiveStepForOrderStatus(
    useSelectorFor(order.selectors.selectState, orderId),
    useSelectorFor(order.selectors.selectNotEnoughItems, orderId),
  );
  const Step = step ? STEPS_COMPONENTS[step].Component : UnmappedOrderStateReporter;
  const type = useTheme('white', 'dimmedDark');
  const look = { type, size: 'small', style: styles.button } as const;
  return (
    <View style={styles.card}>
      <Step orderId={orderId} isPreview showActionButtons />
      <View style={styles.buttons}>
        <Button {...look} onPress={() => navigate('ActiveOrderProducts', { orderId })}>
          {t('activeOrders.viewDetails', { orderID })}
        </Button>
        <Button {...look} onPress={() => navigate('Order', { orderId })}>
          {t('activeOrders.track')}
        </Button>
      </View>
    </View>
  );
}

function UnmappedOrderStateReporter({ orderId }: StepProps) {
  const state = useSelectorFor(order.selectors.selectState, orderId);
  useMountEffect(() =>
    captureException(new AppError(`Order: ${orderId}, State: ${state}`, 'UnkownOrderState')),
  );
  return null;
}

const { selectPositiveLoading, selectIsUnfetched, selectHasFailed } = activeOrders.selectors;

const renderCard = ({ item }: { item: string }) => <ActiveOrderCard orderId={item} />;

/** A card for each order that is under way. */
export default function ActiveOrders() {
  const { bottomInset } = useLayout();
  const fetch = useAction(activeOrders.creators.fetch);
  // Each time: another card may have settled a failed payment meanwhile.
  useOnFocus(() => fetch());
  useTryAgain(useAppSelector(selectHasFailed), () => fetch());
  return (
    <ScreenHeader title={t('activeOrders.title')} headerLeft={BackButton}>
      <List
        data={useAppSelector(activeOrders.selectors.selectItems)}
        keyExtractor={String}
        renderItem={renderCard}
        isLoading={useAppSelector(
          state => selectPositiveLoading(state) || selectIsUnfetched(state),
        )}
        Placeholder={OrderPlaceholder}
        placeholderCount={2}
        contentContainerStyle={{ paddingTop: 16, paddingBottom: bottomInset }}
      />
    </ScreenHeader>
  );
}

const useStyles = createStyles({
  card: { minHeight: BUTTON_HEIGHT, marginBottom: 16 },
  buttons: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    justifyContent: 'space-around',
    pointerEvents: 'box-none',
  },
  button: {
    height: BUTTON_HEIGHT,
    minWidth: 120,
    borderColor: setTheme(COLORS.grey3, COLORS.transparent),
  },
});
