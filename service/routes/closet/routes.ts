import type { Route } from '../../http/route';
import { cartRoutes } from './cart';

export const routes: readonly Route[] = [...cartRoutes];
