import { api, path } from '../client';
import type { Done } from '../records/common';
import type { OrderId } from '../records/order';
import type { CardBody, PaymentCard, PaymentMethodsAnswer } from '../records/payment';

export const fetchUserCards = () => api.get<{ data: PaymentCard[] }>('/api/v2/payment-source');

export const addUserCard = (card: CardBody) => api.post<Done>('/api/v2/payment-source', card);

/** `source` is the card. */
export const setUserCardAsPrimary = (body: { source: string }) =>
  api.put<Done>('/api/v2/payment-source', body);

export const editUserCard = (card: Partial<CardBody>, id: string) =>
  api.put<Done>(path`/api/v2/payment-source/${id}`, card);

export const deleteUserCard = (id: string) => api.delete<Done>(path`/api/v2/payment-source/${id}`);

/** The ways to pay that the account has. */
export const fetchPaymentMethods = () =>
  api.get<PaymentMethodsAnswer>('/api/sales/payment/methods/v1');

/** Those that this cart can be paid with. */
export const fetchCartPaymentMethods = () =>
  api.get<PaymentMethodsAnswer>('/api/sales/cart/payment-methods/v1');

export const authorizeKlarnaOrder = (body: { orderId: OrderId; authorizationToken: string }) =>
  api.post<{ success?: boolean }>('/shop/klarna/authorize/v1', body);
