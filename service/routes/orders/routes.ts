import type { Route } from '../../http/route';
import { customBoxRoutes } from './customBoxes';
import { orderRoutes } from './orders';

export const routes: readonly Route[] = [...customBoxRoutes, ...orderRoutes];
