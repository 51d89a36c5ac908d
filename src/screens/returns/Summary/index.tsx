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
import type { AppState } from '@/state/kit';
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

/**
 * What counts for an item that is undecided on this phone: the decision that the server has from before a
 * sign-in, or from another device. Without one, or once it was taken back here, all of the item is kept.
 */
const selectAssumedFeedback = (state: AppState, closetId: string) => {
  const isTakenBack = closetId in feedback.selectors.selectState(state).feedback;
  const keptQuantity = closetItem.selectors.selectItem(state, closetId)?.keptQuantity;
  return isTakenBack || keptQuantity == null
    ? {
        ...defaultFeedback,
        returned: false,
        keptQuantity: closetItem.selectors.selectUnits(state, closetId),
      }
    : { returned: keptQuantity === 0, keptQuantity };
};

/**
 * Decides on the undecided items, sends the whole box, and leaves the screen if that fails. False until it
 * has begun.
 */
const useGiveFeedbackToNotRatedItems = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const orderId = useOrderId();
  const close = useCloseScreen();
  // The email is known from the sign-in on; the customer's id only comes with a later answer.
  const [owner] = useState(() => auth.selectors.selectEmail(getState()));

  // The screen before this one has asked for the order, and with it for earlier decisions.
  const isLoading = useOrderSelector(order.selectors.selectItemLoading);
  const [isReady, setIsReady] = useState(!isLoading);
  if (!isReady && !isLoading) {
    setIsReady(true);
  }
  // Opened by a link, the screen knows no items before the first answer: it then sends again.
  const itemCount = useOrderSelector(order.selectors.selectItemsLength);
  useEffect(() => {
    // A sign-out empties the box too, and another customer may be signed in before this runs.
    if (!isReady || auth.selectors.selectEmail(getState()) !== owner) {
      return;
    }
    for (const closetId of feedback.selectors.selectProductsWithoutFeedback(getState(), orderId)) {
      const assumed = selectAssumedFeedback(getState(), closetId);
      dispatch(feedback.creators.giveFeedback({ closetId, feedback: assumed }));
    }
    const items = feedback.selectors.selectFeedbackItems(getState(), orderId);
    // Clears the error of a send that failed after an earlier visit, which would close this screen.
    dispatch(sendFeedback.creators.reset());
    dispatch(sendFeedback.creators.fetch({ data: { orderId, data: { orderId, items } } }));
  }, [isReady, orderId, owner, itemCount, getState, dispatch]);

  const error = useAppSelector(sendFeedback.selectors.selectError);
  useOnChange(error, () => {
    if (error) {
      dispatch(sendFeedback.creators.reset());
      close();
    }
  });
  return isReady;
};

const of = order.selectors;

/** What is kept of a box and what goes back, as the server has it, and what that costs. */
export default function Summary() {
  const isReady = useGiveFeedbackToNotRatedItems();
  const [listType, setListType] = useState<SummaryListType>(SUMMARY_LIST_TYPES.KEEPING);
  const orderID = useOrderSelector(of.selectOrderMivoId);
  const isByCard = useOrderSelector(of.selectIsCCorInstant);
  const ids = useOrderSelector((state, id) => of.selectListedItems(state, id, listType));
  const isSending = !!useAppSelector(sendFeedback.selectors.selectLoading) || !isReady;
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
