/*
 * Builds the requests for saved cards and for the ways to pay. Cards are listed, added, edited and
 * deleted under one path, and the calls that change them name no shape, so the list has to be
 * fetched again to show the result.
 */
import { api, path } from '../client';
import { listInData, success } from '../records/common';
import type { OrderId } from '../records/orders';
import { type CardBody, paymentCard, paymentMethodsAnswer } from '../records/payments';

export const fetchUserCards = () =>
  api.expecting(listInData(paymentCard)).get('/api/v2/payment-source');

export const addUserCard = (card: CardBody) => api.post('/api/v2/payment-source', card);

/** `source` is the card. */
export const setUserCardAsPrimary = (body: { source: string }) =>
  api.put('/api/v2/payment-source', body);

/**
 * The id comes second and goes into the path. Without it the PUT would reach the path that
 * `setUserCardAsPrimary` uses.
 */
export const editUserCard = (card: Partial<CardBody>, id: string) =>
  api.put(path`/api/v2/payment-source/${id}`, card);

export const deleteUserCard = (id: string) => api.delete(path`/api/v2/payment-source/${id}`);

/** The ways to pay that the account has. */
export const fetchPaymentMethods = () =>
  api.expecting(paymentMethodsAnswer).get('/api/sales/payment/methods/v1');

/** The ways to pay for what is in the cart. */
export const fetchCartPaymentMethods = () =>
  api.expecting(paymentMethodsAnswer).get('/api/sales/cart/payment-methods/v1');

/**
 * Needs an existing order's id, so the order is requested first.
 */
export const authorizeKlarnaOrder = (body: { orderId: OrderId; authorizationToken: string }) =>
  api.expecting(success).post('/shop/klarna/authorize/v1', body);
