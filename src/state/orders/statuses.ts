/** What the server sends in an order's `state`. */
export const ORDER_STATUSES = {
  NEW: 'new',
  IN_STYLING: 'inStyling',
  ACTIVE_STYLING: 'activeStyling',
  OOS_ITEM: 'OOSItem',
  OOS_ITEM_ACTIVE: 'OOSItemActive',
  STYLIST_APPROVAL: 'stylistApproval',
  NEED_ATTENTION: 'needAttention',
  OPS: 'OPS',
  OPS_PROCESSING: 'OPSProcessing',
  PENDING_PICK: 'pendingPick',
  PAYMENT_IN_REVIEW: 'paymentInReview',
  /** The card was declined before the box left. */
  OPS_FAILED: 'OPSFailed',
  READY_TO_SHIP: 'readyToShip',
  SHIPPED: 'shipped',
  WITH_CUSTOMER: 'withCustomer',
  WAITING_FOR_PAYMENT: 'waitingForPayment',
  PENDING_PICKUP: 'pendingPickup',
  PICKUP_MISSED: 'pickupMissed',
  DROP_OFF_PENDING: 'pendingDropOff',
  IN_TRANSIT: 'inTransit',
  BACK_IN_OPS: 'backInOPS',
  RETURN_CONFIRMED: 'returnConfirmed',
  /** The card was declined for the kept items. */
  RETURN_CONFIRMED_FAILED: 'returnConfirmedFailed',
  LOST_WITH_SHIPPER: 'lostWithShipper',
  REVISION_FAILED: 'revisionFailed',
  CANCELLED: 'cancelled',
  COMPLETED: 'completed',
  FAILED: 'failed',
  RETURN_PENDING: 'returnPending',
} as const;

/** The box is with the customer, or on its way back. */
export const ORDER_WITH_CUSTOMER_STATUSES: readonly string[] = [
  ORDER_STATUSES.WITH_CUSTOMER,
  ORDER_STATUSES.DROP_OFF_PENDING,
  ORDER_STATUSES.PENDING_PICKUP,
  ORDER_STATUSES.PICKUP_MISSED,
  ORDER_STATUSES.BACK_IN_OPS,
  ORDER_STATUSES.IN_TRANSIT,
  ORDER_STATUSES.RETURN_CONFIRMED,
];

/** The customer owes money for the order. */
export const PENDING_PAYMENTS_STATES: readonly string[] = [ORDER_STATUSES.RETURN_CONFIRMED_FAILED];

/** The card was declined, and can be charged again. */
export const DECLINED_STATUSES: readonly string[] = [
  ORDER_STATUSES.OPS_FAILED,
  ORDER_STATUSES.RETURN_CONFIRMED_FAILED,
];
