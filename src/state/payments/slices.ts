import type { Slice } from '../kit';
import { authorizeKlarnaOrder } from './authorizeKlarnaOrder';
import { cards, deleteCard, saveCard, setPrimaryCard } from './cards';
import { newOrder } from './newOrder';
import { orderAmbassadorCheck } from './orderAmbassadorCheck';
import { orderPrecalculation, priceCheck } from './orderPrecalculation';
import { payment } from './payment';
import { cartPaymentMethods, paymentMethods } from './paymentMethods';
import { requestOrder } from './requestOrder';

export const paymentsSlices: readonly Slice[] = [
  authorizeKlarnaOrder,
  cards,
  cartPaymentMethods,
  deleteCard,
  newOrder,
  orderAmbassadorCheck,
  orderPrecalculation,
  payment,
  paymentMethods,
  priceCheck,
  requestOrder,
  saveCard,
  setPrimaryCard,
];
