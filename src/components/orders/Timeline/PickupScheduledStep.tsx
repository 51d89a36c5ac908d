import { StyleSheet } from 'react-native';
import { useSend } from '@/hooks/core/send';
import { useAction, useGetState, useSelectorFor } from '@/hooks/core/store';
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
  // `format` reads a date without a time of day as that day in the phone's time zone.
  const day = format(useSelectorFor(order.selectors.selectPickUpDate, orderId), DAY_FORMAT);
  const time = useSelectorFor(order.selectors.selectPickUpTime, orderId);
  const hours = PICK_UP_TIME_INTERVALS.find(({ value }) => value === time)?.label;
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

function PickupMissedButton({ orderId }: { orderId: string }) {
  const report = useSend(pickupMissed.creators.fetch);
  const fetchOrder = useAction(order.creators.fetch);
  const getState = useGetState();
  const { show } = useNotification();
  const isOffered = useSelectorFor(order.selectors.selectShowPickupMissedButton, orderId);

  const press = async () => {
    const reported = report({ data: orderId });
    // Reading the order waits for the report.
    fetchOrder({ data: { orderId } });
    if ((await reported).kind === 'done' && pickupMissed.selectors.selectSuccess(getState())) {
      show({ title: t('orderTimeline.boxPickupStatusUpdated') });
    }
  };
  return isOffered ? (
    <DebouncedStepButton onPress={press} style={styles.button}>
      {t('orderTimeline.boxNotPickedUp')}
    </DebouncedStepButton>
  ) : null;
}

const styles = StyleSheet.create({ button: { marginTop: 16 } });
