import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { OrderSummaryTotals } from '@/components/orders/OrderTotals/OrderSummaryTotals';
import { SummaryTabs } from '@/components/orders/SummaryTabs';
import { useAppSelector } from '@/hooks/core/store';
import { useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { t } from '@/i18n/t';
import { order } from '@/state/orders/order';
import { SUMMARY_LIST_TYPES, type SummaryListType } from '@/state/orders/summaryLists';
import { sendFeedback } from '@/state/returns/requests';
import { BackButton } from '@/ui/BackButton/BackButton';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { SummaryCardRow } from './SummaryCardRow';
import { SummaryConfirmButton } from './SummaryConfirmButton';
import { SummaryItemRow } from './SummaryItemRow';
import { useGiveFeedbackToNotRatedItems } from './useGiveFeedbackToNotRatedItems';

const of = order.selectors;

/** What is kept of a box and what goes back, as the server has it, and what that costs. */
export default function Summary() {
  useGiveFeedbackToNotRatedItems();
  const [listType, setListType] = useState<SummaryListType>(SUMMARY_LIST_TYPES.KEEPING);
  const orderID = useOrderSelector(of.selectOrderMivoId);
  const isByCard = useOrderSelector(of.selectIsCCorInstant);
  const ids = useOrderSelector((state, id) => of.selectListedItems(state, id, listType));
  const isSending = !!useAppSelector(sendFeedback.selectors.selectLoading);
  return (
    <ScreenHeader title={t('summary.title', { orderID })} headerLeft={BackButton} noBorder>
      <ShimmerLoader isLoading={isSending} style={styles.body}>
        <SummaryTabs listType={listType} setListType={setListType} />
        <List
          data={ids}
          isLoading={isSending}
          keyExtractor={String}
          renderItem={({ item }) => <SummaryItemRow closetId={item} listType={listType} />}
        />
        <OrderSummaryTotals withPickupFee={false}>
          {isByCard && <SummaryCardRow />}
          <SummaryConfirmButton />
        </OrderSummaryTotals>
      </ShimmerLoader>
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({ body: { flex: 1, alignItems: 'stretch' } });
