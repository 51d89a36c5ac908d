import type { OrderId, OrderRecord } from './order';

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

export type OrderBody = {
  paymentMethodCode?: PaymentMethodCode;
  ambassadorAction?: 'create-personal-order';
  /** A creator's box. */
  customBox?: string;
};

/** A payment that the phone has to finish. */
export type PaymentIntent = {
  /** Cents. */
  amount: number;
  currency: string;
  /** Klarna's own token, when Klarna is paid. */
  clientSecret: string;
  /** "succeeded" when nothing is left to do. */
  status: string;
  method: PaymentMethodCode;
  orderId: OrderId;
  options?: { externalPaymentMethodCategory?: string };
};

export type OrderAnswer = { order?: OrderRecord; paymentIntent?: PaymentIntent };

/** Dollars and percent. */
export type OrderPrecalculation = {
  total?: number | null;
  taxValue?: number | null;
  taxPercent?: number | null;
  grandTotal?: number | null;
  totalDue?: number | null;
  /** 100: nothing is left to pay. */
  discountPercent?: number | null;
  discountAmount?: number | null;
  fromCashCredit?: number | null;
  stylingFee?: number | null;
  estimatedShipDate?: string | null;
};
