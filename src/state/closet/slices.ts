import type { Slice } from '../kit';
import { guestProducts } from './guestProducts';
import { productSize } from './productSize';
import { addToCart, moveToCart, setGuestVirtualCloset, updateProduct } from './requests';

export const closetSlices: readonly Slice[] = [
  addToCart,
  guestProducts,
  moveToCart,
  productSize,
  setGuestVirtualCloset,
  updateProduct,
];
