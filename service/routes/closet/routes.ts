/*
 * Joins the cart routes and the kept-item routes into one list.
 */
import type { Route } from '../../http/route';
import { cartRoutes } from './cart';
import { keptRoutes } from './kept';

export const routes: readonly Route[] = [...cartRoutes, ...keptRoutes];
