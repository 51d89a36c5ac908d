import type { Slice } from '../kit';
import { activeOrders } from './activeOrders';
import { closetItem } from './closetItem';
import { customBox } from './customBox';
import { customBoxShared } from './customBoxShared';
import { order } from './order';
import { orders } from './orders';
import { cancelOrder, collectPayment, setOrderCard } from './requests';
import { searchKeptItems } from './searchKeptItems';

export const ordersSlices: readonly Slice[] = [
  activeOrders,
  cancelOrder,
  closetItem,
  collectPayment,
  customBox,
  customBoxShared,
  order,
  orders,
  searchKeptItems,
  setOrderCard,
];
