/*
 * Builds the selectors that read a single order, around whichever `selectOrder` the caller passes
 * in. Each selector takes the state and an order id, looks the order up and reads from it, with a
 * fallback where one is given. One factory covers the lists of items, the other the order's own
 * fields and its timeline. Nothing is memoized here, so lists are handed out as they are stored.
 */
import type { OrderTimeline } from '@/api/records/orders';
import { formatTaxPercentage } from '@/utils/money';
import { PAYMENT_METHOD_CODES } from '../account/paymentMethodCodes';
import type { Order } from '../entities/records';
import type { AppState } from '../kit';
import { DATE_LENGTH } from '../returns/pickup';
import { DEFAULT_COUNT_OF_DAYS_FOR_CHECKOUT, DEFAULT_COUNT_OF_OUTFITS_REQUIRED } from './constants';
import { DECLINED_STATUSES, ORDER_STATUSES, ORDER_WITH_CUSTOMER_STATUSES } from './statuses';
import { SUMMARY_LIST_TYPES, type SummaryListType } from './summaryLists';

type OrderId = string | null | undefined;
/**
 * Passed in as a parameter because `order` imports this module: importing its table here would
 * close a circle.
 */
type SelectOrder = (state: AppState, orderId: OrderId) => Order | undefined;

/**
 * The same array for each missing list, so that a selector without data returns an equal reference
 * at each call. With a new `[]`, subscribers that compare by reference would see a change each
 * time.
 */
const NONE: readonly string[] = [];

/** How the app reads the items of an order. */
export const createProductsOrderSelectors = (selectOrder: SelectOrder) => {
  // An unknown order and an order without the list both give `NONE`, so the selectors below can
  // use `length`, `indexOf` and `at` without a check.
  const selectList = (field: 'items' | 'keptItems' | 'returnedItems') => {
    return (state: AppState, orderId: OrderId) => selectOrder(state, orderId)?.[field] ?? NONE;
  };
  const selectItems = selectList('items');
  const selectKeptItems = selectList('keptItems');
  const selectReturnedItems = selectList('returnedItems');
  return {
    selectItems,
    selectItemsLength: (state: AppState, orderId: OrderId) => selectItems(state, orderId).length,
    /** After an item that is not in the order comes the first one; after the last, none. */
    selectNextItemIdById: (state: AppState, orderId: OrderId, itemId: string) => {
      const items = selectItems(state, orderId);
      // `indexOf` gives -1 for an unknown id, and -1 + 1 is the first place. In ['a', 'b'], 'a'
      // leads to 'b', 'b' leads to index 2, which is undefined, and 'x' leads to 'a'. The walk
      // relies on ids being unique: one that stood twice would lead to the item after its first
      // place each time.
      return items[items.indexOf(itemId) + 1];
    },
    // Undefined for an empty list, as is the last item.
    selectFirstItem: (state: AppState, orderId: OrderId) => selectItems(state, orderId)[0],
    selectLastItem: (state: AppState, orderId: OrderId) => selectItems(state, orderId).at(-1),
    selectKeptItems,
    selectReturnedItems,
    // Any type other than `RETURNING` reads the kept items.
    selectListedItems: (state: AppState, orderId: OrderId, listType: SummaryListType) =>
      (listType === SUMMARY_LIST_TYPES.RETURNING ? selectReturnedItems : selectKeptItems)(
        state,
        orderId,
      ),
    // Counts entries, not units. An item ordered twice and kept once stands in both the kept and
    // the returned list, so the two counts may add up to more than `selectItemsLength`.
    selectKeptCount: (state: AppState, orderId: OrderId) => selectKeptItems(state, orderId).length,
    selectReturnedCount: (state: AppState, orderId: OrderId) =>
      selectReturnedItems(state, orderId).length,
    /** Also before any feedback, when nothing counts as returned yet. */
    selectKeepsAllItems: (state: AppState, orderId: OrderId) =>
      selectReturnedItems(state, orderId).length === 0,
  };
};

/**
 * Stands in for an order that is not in the state: each field reads as undefined, and the readers'
 * own fallbacks take over.
 */
const NO_ORDER: Order = {};
const { CREDIT_CARD, CREDIT_CARD_INSTANT } = PAYMENT_METHOD_CODES;

/** How the app reads an order. */
export const createOrderSelectors = (selectOrder: SelectOrder) => {
  // Turns a reader of an order into a selector. The reader runs at each call, so one that builds
  // an object or array would return a new reference each time. Return stored values or primitives.
  const from =
    <Result>(read: (order: Order) => Result) =>
    (state: AppState, orderId: OrderId) =>
      read(selectOrder(state, orderId) ?? NO_ORDER);
  // The type ties the name to the keys of `OrderTimeline`. Without a timeline, or without that
  // entry, the result is undefined.
  const milestone = (name: keyof OrderTimeline) => from(({ timeline }) => timeline?.[name]);

  // Some readers do more than pick a field. A `daysLeft` of -2 becomes 0, and a missing one
  // becomes 7, so the days left never fall below 0. A discount of 15 becomes -15, while 0 and
  // undefined pass unchanged, which avoids a -0. Fallbacks written with `??` also cover null, but
  // a default such as `state = ''` covers undefined alone.
  return {
    /** The number that people read. */
    selectOrderMivoId: from(({ orderID }) => orderID ?? ''),
    /** The order's status, not the slice's state. */
    selectState: from(({ state }) => state ?? ''),
    selectIsInApproval: from(({ state }) => state === ORDER_STATUSES.STYLIST_APPROVAL),
    /** Also while its state is unknown: it must not pass for paid. */
    selectIsWithCustomer: from(
      ({ state }) => !state || ORDER_WITH_CUSTOMER_STATUSES.includes(state),
    ),
    selectIsDeclined: from(({ state = '' }) => DECLINED_STATUSES.includes(state)),
    selectTag: from(({ tag }) => tag),
    selectCompletedAt: from(({ completedAt }) => completedAt),
    selectCancelledAt: from(({ cancelledAt }) => cancelledAt),
    selectUpdatedAt: from(({ updatedAt }) => updatedAt),

    selectPaymentMethod: from(({ paymentMethodCode }) => paymentMethodCode),
    selectIsCC: from(({ paymentMethodCode }) => paymentMethodCode === CREDIT_CARD),
    selectIsCCorInstant: from(
      ({ paymentMethodCode: code }) => code === CREDIT_CARD || code === CREDIT_CARD_INSTANT,
    ),
    selectCardId: from(({ source }) => source),
    selectTotal: from(({ itemsPrice }) => itemsPrice),
    selectTotalPrice: from(({ grandTotal }) => grandTotal),
    selectPickupFee: from(({ totalPickupFee }) => totalPickupFee),
    selectCredits: from(({ fromCashCredit }) => fromCashCredit),
    /** The discount as a negative amount. */
    selectDiscountFormatted: from(({ discountAmount }) =>
      discountAmount ? -discountAmount : discountAmount,
    ),
    selectDiscountPercentage: from(({ discountPercent }) => formatTaxPercentage(discountPercent)),
    selectTaxes: from(({ taxValue }) => taxValue),
    selectTaxPercentage: from(({ taxPercent }) => formatTaxPercentage(taxPercent)),
    selectTotalDue: from(({ totalDue }) => totalDue),

    selectNotEnoughItems: from(({ notEnoughToTryClosetItems }) => notEnoughToTryClosetItems),
    selectOutfitsRequired: from(
      ({ outfitsRequired }) => outfitsRequired ?? DEFAULT_COUNT_OF_OUTFITS_REQUIRED,
    ),
    selectShippingAddress: from(({ shippingAddress }) => shippingAddress),
    selectPostalCode: from(({ shippingAddress }) => shippingAddress?.postalCode),
    selectEstimatedDeliveryDate: from(({ estimatedDeliveryDate }) => estimatedDeliveryDate),
    selectTrackingUrl: from(({ tracking }) => tracking?.url),
    selectCheckoutDeadlineDate: from(
      ({ checkoutDeadline }) => checkoutDeadline?.checkoutDeadlineDate,
    ),
    selectCheckoutTotalDays: from(
      ({ checkoutDeadline }) => checkoutDeadline?.totalDays ?? DEFAULT_COUNT_OF_DAYS_FOR_CHECKOUT,
    ),
    selectCheckoutDaysLeft: from(({ checkoutDeadline }) =>
      Math.max(0, checkoutDeadline?.daysLeft ?? DEFAULT_COUNT_OF_DAYS_FOR_CHECKOUT),
    ),

    selectDropOffName: from(({ dropOffLocation }) => dropOffLocation?.address?.name),
    selectDropOffLatitude: from(({ dropOffLocation }) => dropOffLocation?.geocode?.lat ?? 0),
    selectDropOffLongitude: from(({ dropOffLocation }) => dropOffLocation?.geocode?.lng ?? 0),
    /** Only the day: with the server's time of day, it could be another in the phone's zone. */
    selectPickUpDate: from(({ pickupDate }) => pickupDate?.slice(0, DATE_LENGTH) ?? ''),
    selectPickUpTime: from(({ pickupTime }) => pickupTime),
    selectShowPickupMissedButton: from(({ showPickupMissedButton }) => showPickupMissedButton),

    selectOrderReceived: milestone('orderReceived'),
    selectBoxInStylingDate: milestone('boxInStylingDate'),
    selectPreparingBox: milestone('preparingBox'),
    selectBoxReadyToShip: milestone('boxReadyToShip'),
    selectBoxShipped: milestone('boxShipped'),
    selectBoxDelivered: milestone('boxDelivered'),
    selectBoxInTransit: milestone('boxInTransit'),
    selectBoxReceived: milestone('boxReceived'),
    selectWaitingForPayment: milestone('waitingForPayment'),
    selectPaymentFailed: milestone('paymentFailed'),
    selectBoxAuthorizationFailed: milestone('boxAuthorizationFailed'),
    selectDropOffPending: milestone('dropOffPending'),
    selectPickUpScheduled: milestone('pickUpScheduled'),
    selectUnableToPickUp: milestone('unableToPickUp'),
    selectRevisionFailed: milestone('revisionFailed'),
  };
};
