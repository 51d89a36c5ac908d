import type { PaymentCard, PaymentMethodsAnswer } from '../records/payment';
import { flag, listOrEmpty, needed, number, or, record, text } from './shape';

export const paymentCard = record<PaymentCard>({
  _id: needed(text),
  brand: or(text, ''),
  last4: or(text, ''),
  isDefault: flag,
  editable: flag,
  postalCode: text,
  cardHolder: text,
  sourceId: text,
  expMonth: or(number, 0),
  expYear: or(number, 0),
});

export const paymentMethodsAnswer = record<PaymentMethodsAnswer>({
  data: listOrEmpty(record({ code: needed(text) })),
});
