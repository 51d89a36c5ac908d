import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { BoxItemDetails } from '@/components/returns/BoxItemDetails';
import { useLayout } from '@/hooks/core/layout';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useOrderId, useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { t } from '@/i18n/t';
import { order } from '@/state/orders/order';
import { feedback } from '@/state/returns/feedback';
import { TEST_IDS } from '@/theme/ids';
import { BackButton } from '@/ui/BackButton/BackButton';
import { HeaderTextButton } from '@/ui/HeaderTextButton/HeaderTextButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { FeedbackDecision } from './FeedbackDecision';
import { FeedbackItemStrip } from './FeedbackItemStrip';
import { FeedbackTotals } from './FeedbackTotals';
import { FeedbackVoteResults } from './FeedbackVoteResults';

/** Keep or return, for each item of a box that has arrived. */
export default function Feedback() {
  const orderId = useOrderId();
  const orderID = useOrderSelector(order.selectors.selectOrderMivoId);
  const firstId = useOrderSelector(order.selectors.selectFirstItem);
  const activeId = useAppSelector(feedback.selectors.selectActiveClosetId);
  const activeIndex = useOrderSelector(feedback.selectors.selectActiveClosetIndex);
  const [fetchOrder, setActiveId] = useActions([
    order.creators.fetch,
    feedback.creators.setActiveId,
  ]);

  const activateFirst = useEvent(() => setActiveId(firstId));
  useEffect(() => {
    fetchOrder({ data: { orderId } });
    activateFirst();
  }, [orderId, fetchOrder]);
  // Opened by a link, the screen is there before its order.
  useOnChange(firstId, () => activeIndex < 0 && activateFirst());

  return (
    <FeedbackView
      title={t('feedback.title', { orderID })}
      activeId={activeId}
      bottomInset={useLayout().bottomInset}
    />
  );
}

type Props = { title: string; activeId: string | null; bottomInset: number };

function FeedbackView({ title, activeId, bottomInset }: Props) {
  return (
    <ScreenHeader title={title} headerLeft={BackButton} headerRight={FeedbackCheckoutButton}>
      <View style={[styles.body, { paddingBottom: bottomInset || 24 }]}>
        {activeId && <FeedbackItemStrip activeId={activeId} />}
        <View style={styles.decision}>{activeId && <FeedbackDecision closetId={activeId} />}</View>
        <BoxItemDetails closetId={activeId} style={styles.details} />
        <FeedbackVoteResults closetId={activeId} />
        <FeedbackTotals />
      </View>
    </ScreenHeader>
  );
}

function FeedbackCheckoutButton() {
  const { navigate } = useNavigation();
  const orderId = useOrderId();
  return (
    <HeaderTextButton
      testID={TEST_IDS.summaryButton}
      onPress={() => navigate('Summary', { orderId })}
    >
      {t('feedback.checkout')}
    </HeaderTextButton>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  decision: { flex: 1 },
  details: { paddingHorizontal: 16, paddingTop: 16 },
});
