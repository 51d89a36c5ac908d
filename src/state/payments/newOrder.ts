import type { OrderAnswer, OrderRecord, PaymentIntent } from '@/api/records/orders';
import type { PaymentMethodCode } from '@/api/records/payments';
import { getIsRefused } from '@/api/responses';
import { ORDER_LISTING_TIME } from '@/config/constants';
import { auth } from '../account/auth';
import { closetCart } from '../closet/closetCart';
import { clearCart } from '../closet/requests';
import {
  type AppState,
  actionType,
  batchType,
  createLocalSlice,
  type Epic,
  type ErrorAction,
  type FetchAction,
  type ResultAction,
  stateActionType,
} from '../kit';
import { activeOrders } from '../orders/activeOrders';
import { order } from '../orders/order';
import { cards } from './cards';

/** Milliseconds after which an order that has neither failed nor shown up no longer stops the next. */
const PATIENCE = 5 * 60_000;

type Goods = {
  /** A creator's box, in place of the cart. */
  customBox?: string;
  itemIds: readonly string[];
  grandTotal: number;
};

type State = Goods & {
  stage:
    | 'idle'
    /** From the tap until the server has answered. */
    | 'sending'
    /** The phone pays, or Klarna does. */
    | 'paying'
    /** Ordered and paid, and the server is about to list it among the active orders. */
    | 'placed';
  /** When the stage was reached. */
  since: number;
  method?: PaymentMethodCode;
  /** The id, and the number that people read: an answer may lack either. */
  orderId?: string;
  orderNumber?: string;
  /** The active orders of before. The next one that is listed is the new one. */
  known?: readonly string[];
  /** When an order ended without a clear answer: it may exist all the same. */
  doubtSince?: number;
  /** The last order that has shown up. */
  listedId?: string;
};

export const getOrderId = (record: OrderRecord | undefined) => record?._id ?? record?.id;

/** A discount may leave nothing to pay, and a saved card may have paid already. */
export const getIsPaymentDue = ({ amount, status }: PaymentIntent) =>
  amount > 0 && status !== 'succeeded';

/** Milliseconds between a moment and now. It may lie ahead, as the phone's clock may have been put back. */
const getAge = (moment: number) => Math.abs(Date.now() - moment);

const reach = (stage: State['stage']) => ({ stage, since: Date.now() });

const endInDoubt = () => ({ ...reach('idle'), doubtSince: Date.now() });

/**
 * Only a refusal says for certain that nothing was ordered or paid. A server that breaks down may name a
 * code too, and have ordered before.
 */
const fail = ({ problem }: ErrorAction['payload']) =>
  getIsRefused({ problem }) ? { ...reach('idle'), doubtSince: undefined } : endInDoubt();

const initialState: State = { stage: 'idle', since: 0, itemIds: [], grandTotal: 0 };

const slice = createLocalSlice('newOrder', {
  initialState,
  persisted: {},
  actions: {
    /** With the cart as it is ordered: the server empties it before the order is listed. */
    begin: ({ doubtSince }, goods: Goods & { method: PaymentMethodCode }) => ({
      ...goods,
      ...reach('sending'),
      // An order in doubt is looked for until some time after this, and the clock may have been put back.
      doubtSince: doubtSince && Math.min(doubtSince, Date.now()),
      orderId: undefined,
      orderNumber: undefined,
    }),
    /** Ends an order that was not sent, or that has been looked for too long. */
    giveUp: () => reach('idle'),
    startPayment: () => reach('paying'),
    /** "unclear": the money may have moved, with only the processor's answer lost. */
    endPayment: (_, outcome: 'paid' | 'unpaid' | 'unclear') =>
      outcome === 'unclear' ? endInDoubt() : reach(outcome === 'paid' ? 'placed' : 'idle'),
    finish: ({ known = [] }, listedId: string) => ({
      ...reach('idle'),
      doubtSince: undefined,
      listedId,
      known: [...known, listedId],
    }),
  },
  reactions: {
    // Once at each start. An order that was under way when the phone ended the app may exist.
    [stateActionType('keychain', 'setKeychain')]: ({ stage, known, doubtSince }) =>
      stage === 'idle' ? { known: doubtSince ? known : undefined } : endInDoubt(),
    [actionType('requestOrder', 'setData')]: (
      { method, stage },
      { payload }: ResultAction<OrderAnswer>,
    ) => {
      const { order: record, paymentIntent } = payload.data;
      const isPlaced = method === 'cc' || (paymentIntent && !getIsPaymentDue(paymentIntent));
      return stage === 'sending'
        ? {
            ...reach(isPlaced ? 'placed' : 'idle'),
            orderId: paymentIntent?.orderId || getOrderId(record),
            orderNumber: record?.orderID,
            doubtSince: undefined,
          }
        : undefined;
    },
    [actionType('requestOrder', 'setError')]: ({ stage }, { payload }: ErrorAction) =>
      stage === 'sending' ? fail(payload) : undefined,
    [actionType('authorizeKlarnaOrder', 'fetch')]: (
      _,
      { payload }: FetchAction<{ orderId: string }>,
    ) => ({ ...reach('paying'), orderId: payload?.data.orderId }),
    [actionType('authorizeKlarnaOrder', 'setData')]: (
      _,
      { payload }: ResultAction<{ success?: boolean }>,
    ) => reach(payload.data.success ? 'placed' : 'idle'),
    [actionType('authorizeKlarnaOrder', 'setError')]: (_, { payload }: ErrorAction) =>
      payload.data ? fail(payload) : undefined,
    [actionType('cancelOrder', 'setData')]: (
      { orderId },
      { request }: ResultAction<unknown, { orderId: string }>,
    ) => (request.payload.orderId === orderId ? reach('idle') : undefined),
    [activeOrders.types.SET_DATA]: (
      { stage, known, doubtSince = 0 },
      { payload }: ResultAction<{ data?: readonly string[] }>,
    ) => {
      const listed = payload.data.data ?? [];
      const mayFollow = stage !== 'idle' || Date.now() < doubtSince + ORDER_LISTING_TIME;
      const isNews = doubtSince > 0 && listed.some(id => known && !known.includes(id));
      return known && (mayFollow || isNews) ? undefined : { known: listed, doubtSince: undefined };
    },
  },
  selectors: {
    selectStage: ({ stage }) => stage,
    selectMethod: ({ method }) => method,
    selectOrderId: ({ orderId }) => orderId,
    selectGrandTotal: ({ grandTotal }) => grandTotal,
    selectKnown: ({ known }) => known,
    selectDoubtSince: ({ doubtSince }) => doubtSince,
    /** Whether the same cart or box may have been ordered already. */
    selectIsInDoubt: ({ doubtSince, ...goods }, customBox?: string) =>
      doubtSince !== undefined && goods.customBox === customBox,
    /**
     * Until when the order is looked for. One that may not exist at all gets only as long as the server
     * may take to list it.
     */
    selectDeadline: ({ stage, since, doubtSince = 0 }) =>
      stage === 'placed' ? since + PATIENCE : doubtSince + ORDER_LISTING_TIME,
    selectListedId: ({ listedId }) => listedId,
    selectIsStuck: ({ stage, since }) => stage !== 'idle' && getAge(since) > PATIENCE,
  },
});

const { selectState } = slice.selectors;

/** The new order's id, once it is among the active ones. */
const findListed = (state: AppState) => {
  const { stage, method, since, orderId, orderNumber, known, doubtSince } = selectState(state);
  if (stage !== 'placed' && !doubtSince) {
    return undefined;
  }
  const listed = activeOrders.selectors.selectItems(state);
  const found =
    listed.find(id => id === orderId) ??
    listed.find(
      id => orderNumber && order.selectors.selectItem(state, id)?.orderID === orderNumber,
    ) ??
    listed.find(id => known && !known.includes(id));
  // The server may not count every order that a card pays as active.
  const isOverdue = stage === 'placed' && getAge(since) > ORDER_LISTING_TIME;
  return found ?? (method === 'cc' && isOverdue ? (orderId ?? '') : undefined);
};

/** Runs also after the customer has left the checkout: the order took their cart and credits. */
const finishWhenListed: Epic = {
  type: batchType(activeOrders.types.SET_DATA),
  run: (_action, { dispatch, getState }) => {
    const id = findListed(getState());
    if (id !== undefined) {
      const { itemIds } = selectState(getState());
      dispatch(slice.creators.finish(id));
      dispatch(clearCart.creators.resetProducts(itemIds));
      dispatch(closetCart.creators.fetch());
      // The card that pays an order can no longer be changed.
      dispatch(cards.creators.fetch());
      dispatch(auth.creators.fetch());
    }
  },
};

/**
 * The order that is being placed, paid or looked for: one at a time, whichever screen has asked for
 * it, and whether or not that is still open.
 */
export const newOrder = { ...slice, epics: [finishWhenListed] };
