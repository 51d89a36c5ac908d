import type { Route } from '../../http/route';
import { cardRoutes } from './cards';
import { checkoutRoutes } from './checkout';
import { paymentMethodRoutes } from './methods';

export const routes: readonly Route[] = [...cardRoutes, ...checkoutRoutes, ...paymentMethodRoutes];
