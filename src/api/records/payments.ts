import { flag, listOrEmpty, needed, number, or, record, text, type ValueOf, word } from '../shape';

export type PaymentMethodCode = 'cc' | 'cc-instant' | 'apple-pay' | 'google-pay' | 'klarna';

/** A saved card. */
export const paymentCard = record({
  _id: needed(text),
  brand: or(text, ''),
  last4: or(text, ''),
  isDefault: flag,
  /** False while an active order is paid with it. */
  editable: flag,
  postalCode: text,
  expMonth: or(number, 0),
  expYear: or(number, 0),
  cardHolder: text,
  sourceId: text,
});
export type PaymentCard = ValueOf<typeof paymentCard>;

/** The processor made a token of the card; its number never comes here. */
export type CardBody = { cardToken: string; postalCode: string };

export const paymentMethodsAnswer = record({
  data: listOrEmpty(record({ code: needed(word<PaymentMethodCode>()) })),
});
export type PaymentMethodsAnswer = ValueOf<typeof paymentMethodsAnswer>;
