import type { Route } from '../../http/route';
import { configRoutes } from './config';
import { statisticsRoutes } from './statistics';
import { zipCodeRoutes } from './zipCodes';

export const routes: readonly Route[] = [...configRoutes, ...statisticsRoutes, ...zipCodeRoutes];
