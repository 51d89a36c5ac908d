import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useOrderId, useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { auth } from '@/state/account/auth';
import { closetItem } from '@/state/orders/closetItem';
import { order } from '@/state/orders/order';
import { feedback } from '@/state/returns/feedback';
import { sendFeedback } from '@/state/returns/requests';
import { defaultFeedback } from '@/state/returns/storedFeedback';

/** Counts every undecided item as kept, sends the whole box, and leaves the screen if that fails. */
export const useGiveFeedbackToNotRatedItems = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const orderId = useOrderId();
  const close = useCloseScreen();
  // Known from the sign-in on; the customer's id comes with a later answer.
  const [owner] = useState(() => auth.selectors.selectEmail(getState()));

  // After a link, the items may arrive only with the first answer: their decisions are sent then.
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
    // An earlier visit's send may have failed after its screen was gone.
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
