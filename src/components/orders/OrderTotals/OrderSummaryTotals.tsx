import type { ReactNode } from 'react';
import { useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { order } from '@/state/orders/order';
import { OrderTotalsFooter } from './OrderTotalsFooter';

const of = order.selectors;

type Props = { withPickupFee?: boolean; children?: ReactNode };

/** The totals of the route's order. */
export function OrderSummaryTotals({ withPickupFee = true, children }: Props) {
  const pickupFee = useOrderSelector(of.selectPickupFee);
  return (
    <OrderTotalsFooter
      total={useOrderSelector(of.selectTotal)}
      taxes={useOrderSelector(of.selectTaxes)}
      taxPercentage={useOrderSelector(of.selectTaxPercentage)}
      pickupFee={withPickupFee ? pickupFee : undefined}
      totalPrice={useOrderSelector(of.selectTotalPrice)}
      discount={useOrderSelector(of.selectDiscountFormatted)}
      discountPercentage={useOrderSelector(of.selectDiscountPercentage)}
      credits={useOrderSelector(of.selectCredits)}
      totalDue={useOrderSelector(of.selectTotalDue)}
      paymentMethod={useOrderSelector(of.selectPaymentMethod)}
    >
      {children}
    </OrderTotalsFooter>
  );
}
