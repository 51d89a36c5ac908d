import type { Slice } from '../kit';
import { authorizeKlarnaOrder } from './authorizeKlarnaOrder';
import { cards, deleteCard, saveCard, setPrimaryCard } from './cards';
import { newOrder } from './newOrder';
import { orderAmbassadorCheck } from './orderAmbassadorCheck';
import { orderCheck } from './orderCheck';
import { orderPrecalculation } from './orderPrecalculation';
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
  orderCheck,
  requestOrder,
  saveCard,
  setPrimaryCard,
];
