import { useState } from 'react';
import { QuantityOption, QuantitySheet } from '@/components/closet/QuantitySheet/QuantitySheet';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { closetItem } from '@/state/orders/closetItem';
import { ORDER_ID_NAVIGATION_PARAM } from '@/state/orders/constants';
import { quantityForListType, SUMMARY_LIST_TYPES } from '@/state/orders/summaryLists';
import { feedback } from '@/state/returns/feedback';
import { sendFeedback } from '@/state/returns/requests';

const ROUTE = 'CheckoutQuantitySelect';

/** Sets how many units of a box's item the customer keeps, or returns. */
export default function CheckoutQuantitySelect() {
  const { goBack } = useNavigation();
  const closetId = useNavigationParam(ROUTE, 'closetId', '');
  const orderId = useNavigationParam(ROUTE, ORDER_ID_NAVIGATION_PARAM) ?? '';
  const listType = useNavigationParam(ROUTE, 'listType');
  const [keep, send] = useActions([feedback.creators.giveFeedback, sendFeedback.creators.fetch]);
  const { selectUnits, selectKeptQuantity } = closetItem.selectors;
  const quantity = useSelectorFor(selectUnits, closetId);
  const kept = useSelectorFor(selectKeptQuantity, closetId);
  const answers = useOrderSelector((state, id) =>
    feedback.selectors.selectFeedbackByProductId(state, id, closetId),
  );
  const allAnswers = useOrderSelector(feedback.selectors.selectFeedbackItems);
  const [current] = useState(quantityForListType({ listType, quantity, keptQuantity: kept }));

  const pick = useDebounceCallback((value: number) => {
    const keptQuantity = listType === SUMMARY_LIST_TYPES.KEEPING ? value : quantity - value;
    const items = allAnswers.map(item => ({
      id: item.id,
      keptQuantity: item.id === closetId ? keptQuantity : item.keptQuantity,
    }));
    keep({ closetId, feedback: { ...answers, keptQuantity, returned: keptQuantity === 0 } });
    send({ data: { orderId, data: { orderId, items } } });
    goBack();
  });
  return (
    <QuantitySheet
      max={quantity}
      renderOption={value => (
        <QuantityOption
          value={value}
          isSelected={value === current}
          disabled={value === current}
          onItemPress={pick}
        />
      )}
    />
  );
}
