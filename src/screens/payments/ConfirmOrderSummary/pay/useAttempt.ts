import { useState } from 'react';
import { useStore } from 'react-redux';
import type { PaymentMethodCode } from '@/api/records/payment';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useLostOrder } from '@/hooks/payments/useLostOrder';
import { closetCart } from '@/state/closet/closetCart';
import type { Action, AppState } from '@/state/kit';
import { activeOrders } from '@/state/orders/activeOrders';
import { authorizeKlarnaOrder } from '@/state/payments/authorizeKlarnaOrder';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';
import { requestOrder } from '@/state/payments/requestOrder';

export type Stage =
  | { kind: 'idle' }
  /** From the tap until the server has answered and the phone has paid, or failed to. */
  | { kind: 'running'; method: PaymentMethodCode }
  | { kind: 'paid' }
  /** The server has the order, but the active orders have not shown it. */
  | { kind: 'placed' };

/** The cart as it was ordered. The server empties it before the checkout has learnt of its order. */
type Ordered = { itemIds: readonly string[]; grandTotal: number };

export const selectOrdered = (state: AppState): Ordered => ({
  itemIds: closetCart.selectors.selectItems(state),
  grandTotal: orderPrecalculation.selectors.selectGrandTotal(state),
});

/** Also true for what an earlier summary sent before the customer left it. */
const selectIsUnderWay = (state: AppState) =>
  requestOrder.selectors.selectLoading(state) ||
  authorizeKlarnaOrder.selectors.selectLoading(state) ||
  authorizeKlarnaOrder.selectors.selectSuccess(state);

/**
 * The one attempt to order that a checkout makes at a time, whichever button started it. It changes
 * at once, and not with the next render: two taps in one frame must not both get through.
 */
export const useAttempt = () => {
  const { getState, dispatch } = useStore<AppState, Action>();
  const [stage, setStage] = useState<Stage>({ kind: 'idle' });
  const lostOrder = useLostOrder((): void => attempt.endAs('placed'));
  const [attempt] = useState(() => {
    let current = stage;
    const moveTo = (next: Stage) => {
      current = next;
      setStage(next);
    };
    const self = {
      ...lostOrder,
      /** False once the summary is gone: nothing is paid behind the customer's back. */
      isWanted: true,
      ordered: undefined as Ordered | undefined,
      /** Whether an order may be sent. Where one exists already, it is looked for again. */
      begin(method: PaymentMethodCode) {
        if (current.kind === 'placed') {
          dispatch(activeOrders.creators.fetch());
        }
        const isPriced = orderPrecalculation.selectors.selectIsCurrent(getState());
        if (current.kind !== 'idle' || selectIsUnderWay(getState()) || !isPriced) {
          return false;
        }
        self.ordered = selectOrdered(getState());
        moveTo({ kind: 'running', method });
        return true;
      },
      end: () => moveTo({ kind: 'idle' }),
      endAs: (kind: 'paid' | 'placed') => moveTo({ kind }),
    };
    return self;
  });
  useUnmountEffect(() => {
    attempt.isWanted = false;
  });
  return [attempt, stage] as const;
};

export type Attempt = ReturnType<typeof useAttempt>[0];
