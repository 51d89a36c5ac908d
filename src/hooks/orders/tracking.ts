import { ACTION_NAMES, ACTION_NAMES_SINGULAR } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';

export const trackCancel = ({ tag }: { tag?: string }) => {
  track(ACTION_NAMES.CANCEL_ORDER, { orderTag: tag });
  track(ACTION_NAMES_SINGULAR.CANCEL_ORDER, { orderTag: tag });
};

type PlacedOrder = {
  tag?: string;
  ambassadorAction?: string;
  paymentMethodCode?: string;
  grandTotal?: number;
};

/** Reports that an order was placed, once it is among the active ones. */
export const trackSuccess = ({
  tag,
  ambassadorAction,
  paymentMethodCode,
  grandTotal,
}: PlacedOrder) =>
  track(ACTION_NAMES_SINGULAR.ORDER_SUCCESS, {
    orderTag: tag,
    ambassadorAction,
    paymentMethodCode,
    revenue: grandTotal,
  });
