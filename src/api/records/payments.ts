import { flag, listOrEmpty, needed, number, or, record, text } from '../shape';

export type PaymentMethodCode = 'cc' | 'cc-instant' | 'apple-pay' | 'google-pay' | 'klarna';

/** A saved card. */
export type PaymentCard = {
  _id: string;
  brand: string;
  last4: string;
  isDefault?: boolean;
  /** False while an active order is paid with it. */
  editable?: boolean;
  postalCode?: string;
  expMonth: number;
  expYear: number;
  cardHolder?: string;
  sourceId?: string;
};

/** The processor made a token of the card; its number never comes here. */
export type CardBody = { cardToken: string; postalCode: string };

export type PaymentMethodsAnswer = { data: { code: PaymentMethodCode }[] };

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
