import type { Route } from '../../http/route';
import { configRoutes } from './config';
import { statisticsRoutes } from './statistics';

export const routes: readonly Route[] = [...configRoutes, ...statisticsRoutes];
