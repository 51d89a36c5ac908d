import type { Route } from '../../http/route';
import { brandRoutes } from './brands';
import { productRoutes } from './products';

export const routes: readonly Route[] = [...brandRoutes, ...productRoutes];
