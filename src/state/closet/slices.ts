import type { Slice } from '../kit';
import { closetBadge } from './closetBadge';
import { guestProducts } from './guestProducts';
import { productSize } from './productSize';
import {
  addToCart,
  moveToCart,
  removeFromCart,
  setGuestVirtualCloset,
  updateProduct,
} from './requests';

export const closetSlices: readonly Slice[] = [
  addToCart,
  closetBadge,
  guestProducts,
  moveToCart,
  productSize,
  removeFromCart,
  setGuestVirtualCloset,
  updateProduct,
];
