import type { Slice } from '../kit';
import { closetBadge } from './closetBadge';
import { closetCart } from './closetCart';
import { closetKept } from './closetKept';
import { closetWish } from './closetWish';
import { guestProducts } from './guestProducts';
import { guestVirtualCloset } from './guestVirtualCloset';
import { productSize } from './productSize';
import {
  addToCart,
  clearCart,
  moveToCart,
  moveToWish,
  orderAmbassadorCartCleanUp,
  removeFromCart,
  removeFromWish,
  setGuestVirtualCloset,
  updateProduct,
} from './requests';
import { userProfileCloset } from './userProfileCloset';

export const closetSlices: readonly Slice[] = [
  addToCart,
  clearCart,
  closetBadge,
  closetCart,
  closetKept,
  closetWish,
  guestProducts,
  guestVirtualCloset,
  moveToCart,
  moveToWish,
  orderAmbassadorCartCleanUp,
  productSize,
  removeFromCart,
  removeFromWish,
  setGuestVirtualCloset,
  updateProduct,
  userProfileCloset,
];
