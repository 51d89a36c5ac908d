import type { Slice } from '../kit';
import { closetItem } from './closetItem';
import { customBox } from './customBox';
import { order } from './order';

export const ordersSlices: readonly Slice[] = [closetItem, customBox, order];
