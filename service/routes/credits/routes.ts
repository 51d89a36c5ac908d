/*
 * Joins the routes for earnings, gift cards and payouts into one list, in that order.
 */
import type { Route } from '../../http/route';
import { earningsRoutes } from './earnings';
import { giftCardRoutes } from './giftCards';
import { payoutRoutes } from './payouts';

export const routes: readonly Route[] = [...earningsRoutes, ...giftCardRoutes, ...payoutRoutes];
