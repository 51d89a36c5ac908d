import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { OrderSummaryTotals } from '@/components/orders/OrderSummaryTotals';
import { SummaryTabs } from '@/components/orders/SummaryTabs';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useOrderId, useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { closetItem } from '@/state/orders/closetItem';
import { order } from '@/state/orders/order';
import { SUMMARY_LIST_TYPES, type SummaryListType } from '@/state/orders/summaryLists';
import { feedback } from '@/state/returns/feedback';
import { sendFeedback } from '@/state/returns/requests';
import { defaultFeedback } from '@/state/returns/storedFeedback';
import { BackButton } from '@/ui/BackButton/BackButton';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { SummaryCardRow } from './SummaryCardRow';
import { SummaryConfirmButton } from './SummaryConfirmButton';
import { SummaryItemRow } from './SummaryItemRow';

/** Counts every undecided item as kept, sends the whole box, and leaves the screen if that fails. */
const useGiveFeedbackToNotRatedItems = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const orderId = useOrderId();
  const close = useCloseScreen();
  // The email is known from the sign-in on; the customer's id only comes with a later answer.
  const [owner] = useState(() => auth.selectors.selectEmail(getState()));

  // Opened by a link, the screen knows no items before the first answer: it then sends again.
  const itemCount = useOrderSelector(order.selectors.selectItemsLength);
  useEffect(() => {
    // A sign-out empties the box too, and another customer may be signed in before this runs.
    if (auth.selectors.selectEmail(getState()) !== owner) {
      return;
    }
    for (const closetId of feedback.selectors.selectProductsWithoutFeedback(getState(), orderId)) {
      const keptQuantity = closetItem.selectors.selectUnits(getState(), closetId);
      const kept = { ...defaultFeedback, returned: false, keptQuantity };
      dispatch(feedback.creators.giveFeedback({ closetId, feedback: kept }));
    }
    const items = feedback.selectors.selectFeedbackItems(getState(), orderId);
    // Clears the error of a send that failed after an earlier visit, which would close this screen.
    dispatch(sendFeedback.creators.reset());
    dispatch(sendFeedback.creators.fetch({ data: { orderId, data: { orderId, items } } }));
  }, [orderId, owner, itemCount, getState, dispatch]);

  const error = useAppSelector(sendFeedback.selectors.selectError);
  useOnChange(error, () => {
    if (error) {
      dispatch(sendFeedback.creators.reset());
      close();
    }
  });
};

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

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'stretch' },
});
