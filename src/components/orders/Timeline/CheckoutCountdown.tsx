import { StyleSheet } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { order } from '@/state/orders/order';
import { TEST_IDS } from '@/theme/ids';
import { format } from '@/utils/dateTexts';
import { DebouncedStepButton } from './buttons';
import { CheckoutDaysBar } from './CheckoutDaysBar';
import type { StepProps } from './OrderTimelineStep';
import { StepCard } from './StepCard';

const DEADLINE_FORMAT = 'do LLL yyyy';

/** How long the customer may still try the box on. The server counts the days. */
export function CheckoutCountdown({
  orderId,
  isPreview,
}: Pick<StepProps, 'orderId' | 'isPreview'>) {
  const date = useSelectorFor(order.selectors.selectCheckoutDeadlineDate, orderId);
  const totalDays = useSelectorFor(order.selectors.selectCheckoutTotalDays, orderId);
  const daysLeft = useSelectorFor(order.selectors.selectCheckoutDaysLeft, orderId);
  const deadline = format(date ?? '', DEADLINE_FORMAT);
  return (
    <>
      <StepCard
        title={t('orderTimeline.haveXDaysToCompleteCheckout', { count: daysLeft })}
        subtitle={t('orderTimeline.completeYourCheckoutBy', { deadline })}
      >
        <CheckoutDaysBar totalDays={totalDays} daysLeft={daysLeft} isPreview={isPreview} />
      </StepCard>
      <CompleteOrderButton orderId={orderId} />
    </>
  );
}

function CompleteOrderButton({ orderId }: { orderId: string }) {
  const { navigate } = useNavigation();
  return (
    <DebouncedStepButton
      testID={TEST_IDS.feedbackButton}
      onPress={() => navigate('Feedback', { orderId })}
      style={styles.button}
    >
      {t('orderTimeline.completeOrder')}
    </DebouncedStepButton>
  );
}

const styles = StyleSheet.create({
  // Astride the card's lower edge.
  button: { alignSelf: 'center', minWidth: 180, marginTop: -20 },
});
