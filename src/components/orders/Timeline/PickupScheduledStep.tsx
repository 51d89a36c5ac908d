import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { order } from '@/state/orders/order';
import { PICK_UP_TIME_INTERVALS } from '@/state/returns/pickup';
import { pickupMissed } from '@/state/returns/requests';
import { format } from '@/utils/dateTexts';
import { DebouncedStepButton } from './buttons';
import { OrderTimelineStep, type StepProps } from './OrderTimelineStep';
import { StepCard } from './StepCard';

const DAY_FORMAT = 'iiii do LLLL yyyy';

export function PickupScheduledStep(props: StepProps) {
  const { orderId } = props;
  const date = useSelectorFor(order.selectors.selectPickUpScheduled, orderId);
  // A text without a time of day is read as that day on the phone.
  const day = format(useSelectorFor(order.selectors.selectPickUpDate, orderId), DAY_FORMAT);
  const time = useSelectorFor(order.selectors.selectPickUpTime, orderId);
  const hours = PICK_UP_TIME_INTERVALS.find(({ value }) => value === time)?.label;
  useRefreshOnMissedPickup(orderId);
  return (
    <OrderTimelineStep
      title={t('orderTimeline.pickupScheduled')}
      description={t('orderTimeline.pickupScheduledDescription')}
      date={date}
      isHidden={!date}
      absoluteDashLine
      {...props}
    >
      {day !== '' && (
        <>
          <StepCard
            title={t('orderTimeline.scheduledPickupTime')}
            subtitle={hours ? `${day}, ${hours}` : day}
          />
          <PickupMissedButton orderId={orderId} />
        </>
      )}
    </OrderTimelineStep>
  );
}

function useRefreshOnMissedPickup(orderId: string) {
  const fetchOrder = useAction(order.creators.fetch);
  const reset = useAction(pickupMissed.creators.reset);
  const { show } = useNotification();
  const isReported = useAppSelector(pickupMissed.selectors.selectSuccess);
  const refresh = useEvent(() => {
    fetchOrder({ data: { orderId } });
    reset();
    show({ title: t('orderTimeline.boxPickupStatusUpdated') });
  });
  // Also at mount: a report that was answered after the screen was left must not stay set.
  useEffect(() => {
    if (isReported) {
      refresh();
    }
  }, [isReported]);
}

function PickupMissedButton({ orderId }: { orderId: string }) {
  const report = useAction(pickupMissed.creators.fetch);
  const isOffered = useSelectorFor(order.selectors.selectShowPickupMissedButton, orderId);
  return isOffered ? (
    <DebouncedStepButton onPress={() => report({ data: orderId })} style={styles.button}>
      {t('orderTimeline.boxNotPickedUp')}
    </DebouncedStepButton>
  ) : null;
}

const styles = StyleSheet.create({ button: { marginTop: 16 } });
