import { createSelector } from 'reselect';
import type { ItemFeedback } from '@/api/records/orders';
import type { AppState } from '../kit';
import { closetItem } from '../orders/closetItem';
import { order } from '../orders/order';
import { defaultFeedback, type OrderFeedback, storedFeedback } from './storedFeedback';

type OrderId = string | null | undefined;
type ClosetId = string | null | undefined;

/** An item of a box with the customer's stored answers, which win over the server's. */
type ItemView = OrderFeedback & { id: string; item?: string; quantity?: number };

const { selectActiveClosetId, selectState } = storedFeedback.selectors;

const selectViews = createSelector(
  [
    order.selectors.selectItems,
    closetItem.selectors.selectData,
    (state: AppState) => selectState(state).feedback,
  ],
  (ids, items, answers) =>
    ids.map((id): ItemView => {
      const { item, quantity, keptQuantity } = items?.[id] ?? {};
      return { id, item, quantity, keptQuantity, ...answers[id] };
    }),
);

const selectIdsWhere = (isWanted: (view: ItemView) => boolean) =>
  createSelector(selectViews, views => views.filter(isWanted).map(({ id }) => id));

const selectProductsWithoutFeedback = selectIdsWhere(
  ({ returned, keptQuantity }) => returned == null || keptQuantity == null,
);
const selectKeptProductIds = selectIdsWhere(({ returned }) => returned === false);
const selectReturningIds = selectIdsWhere(({ returned }) => returned === true);

const selectFeedbackByProductId = (
  state: AppState,
  orderId: OrderId,
  closetId: ClosetId,
): Partial<ItemView> =>
  selectViews(state, orderId).find(({ id }) => id === closetId) ?? defaultFeedback;

const selectIsReturning = (state: AppState, orderId: OrderId, closetId: ClosetId) =>
  selectFeedbackByProductId(state, orderId, closetId).returned;

/** An empty comment and a kept quantity of 0 are answers; null is none. */
const toSent = ({ id, style, quality, price, comment, keptQuantity }: ItemView): ItemFeedback => ({
  id,
  ...Object.fromEntries(
    Object.entries({ style, quality, price, comment, keptQuantity }).filter(
      ([, answer]) => answer != null,
    ),
  ),
});

/** What the customer keeps of a box and thinks of it, kept on the phone until the box is settled. */
export const feedback = {
  ...storedFeedback,
  selectors: {
    ...storedFeedback.selectors,
    selectActiveClosetIndex: (state: AppState, orderId: OrderId) =>
      order.selectors.selectItems(state, orderId).indexOf(selectActiveClosetId(state) ?? ''),
    selectFeedbackByProductId,
    selectIsReturning,
    selectIsReturningActiveProduct: (state: AppState, orderId: OrderId) =>
      selectIsReturning(state, orderId, selectActiveClosetId(state)),
    selectProductsWithoutFeedback,
    /** Also true for an order that is not loaded yet, since it has no items. */
    selectAllProductHaveFeedback: (state: AppState, orderId: OrderId) =>
      selectProductsWithoutFeedback(state, orderId).length === 0,
    /** The `items` that `sendFeedback` sends. */
    selectFeedbackItems: createSelector(selectViews, views => views.map(toSent)),
    selectKeptProductIds,
    /** Neither the server's record nor the customer's stored answers return anything. */
    selectKeepsAll: (state: AppState, orderId: OrderId) =>
      order.selectors.selectKeepsAllItems(state, orderId) &&
      selectViews(state, orderId).every(
        ({ quantity = 1, keptQuantity }) => (keptQuantity ?? quantity) >= quantity,
      ),
    selectKeepingCount: (state: AppState, orderId: OrderId) =>
      selectKeptProductIds(state, orderId).length,
    selectReturningCount: (state: AppState, orderId: OrderId) =>
      selectReturningIds(state, orderId).length,
  },
};
