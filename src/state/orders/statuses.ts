/** The box is with the customer, or on its way back. */
export const ORDER_WITH_CUSTOMER_STATUSES: readonly string[] = [
  'withCustomer',
  'pendingDropOff',
  'pendingPickup',
  'pickupMissed',
  'backInOPS',
  'inTransit',
  'returnConfirmed',
];
