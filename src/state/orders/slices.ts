import type { Slice } from '../kit';
import { activeOrders } from './activeOrders';
import { closetItem } from './closetItem';
import { customBox } from './customBox';
import { order } from './order';
import { searchKeptItems } from './searchKeptItems';

export const ordersSlices: readonly Slice[] = [
  activeOrders,
  closetItem,
  customBox,
  order,
  searchKeptItems,
];
