import type { Route } from '../../http/route';
import { cardRoutes } from './cards';
import { checkoutRoutes } from './checkout';

export const routes: readonly Route[] = [...cardRoutes, ...checkoutRoutes];
