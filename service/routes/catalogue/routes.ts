/*
 * Joins the brand, product and wait-list routes into one list, in that order.
 */
import type { Route } from '../../http/route';
import { brandRoutes } from './brands';
import { productRoutes } from './products';
import { waitListRoutes } from './waitList';

export const routes: readonly Route[] = [...brandRoutes, ...productRoutes, ...waitListRoutes];
