import type { Order } from '../entities/records';
import type { AppState } from '../kit';
import { SUMMARY_LIST_TYPES, type SummaryListType } from './summaryLists';

type OrderId = string | null | undefined;
type SelectOrder = (state: AppState, orderId: OrderId) => Order | undefined;

const NONE: readonly string[] = [];

/** What the app asks of an order about its items. */
export const createProductsOrderSelectors = (selectOrder: SelectOrder) => {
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
      return items[items.indexOf(itemId) + 1];
    },
    selectFirstItem: (state: AppState, orderId: OrderId) => selectItems(state, orderId)[0],
    selectLastItem: (state: AppState, orderId: OrderId) => selectItems(state, orderId).at(-1),
    selectKeptItems,
    selectReturnedItems,
    selectListedItems: (state: AppState, orderId: OrderId, listType: SummaryListType) =>
      (listType === SUMMARY_LIST_TYPES.RETURNING ? selectReturnedItems : selectKeptItems)(
        state,
        orderId,
      ),
    selectKeptCount: (state: AppState, orderId: OrderId) => selectKeptItems(state, orderId).length,
    selectReturnedCount: (state: AppState, orderId: OrderId) =>
      selectReturnedItems(state, orderId).length,
    /** Also before any feedback, when nothing counts as returned yet. */
    selectKeepsAllItems: (state: AppState, orderId: OrderId) =>
      selectReturnedItems(state, orderId).length === 0,
  };
};
