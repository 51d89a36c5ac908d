import type { Order } from '../entities/records';
import type { AppState } from '../kit';

const NONE: readonly string[] = [];

type BaseSelectors = { selectItem: (state: AppState, orderId: string) => Order | undefined };

/** What the app asks of an order about its items. */
export const createProductsOrderSelectors = ({ selectItem }: BaseSelectors) => {
  const selectList = (field: 'items' | 'keptItems' | 'returnedItems') => {
    return (state: AppState, orderId: string) => selectItem(state, orderId)?.[field] ?? NONE;
  };
  const selectItems = selectList('items');
  const selectKeptItems = selectList('keptItems');
  const selectReturnedItems = selectList('returnedItems');
  return {
    selectItems,
    selectItemsLength: (state: AppState, orderId: string) => selectItems(state, orderId).length,
    /** After an item that is not in the order comes the first one; after the last, none. */
    selectNextItemIdById: (state: AppState, orderId: string, itemId: string) => {
      const items = selectItems(state, orderId);
      return items[items.indexOf(itemId) + 1];
    },
    selectFirstItem: (state: AppState, orderId: string) => selectItems(state, orderId)[0],
    selectLastItem: (state: AppState, orderId: string) => selectItems(state, orderId).at(-1),
    selectKeptItems,
    selectReturnedItems,
    selectKeptCount: (state: AppState, orderId: string) => selectKeptItems(state, orderId).length,
    selectReturnedCount: (state: AppState, orderId: string) =>
      selectReturnedItems(state, orderId).length,
    selectKeepsAllItems: (state: AppState, orderId: string) =>
      selectReturnedItems(state, orderId).length === 0,
  };
};
