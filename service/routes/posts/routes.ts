import type { Route } from '../../http/route';
import { postRoutes } from './posts';
import { voterRoutes } from './voters';

export const routes: readonly Route[] = [...postRoutes, ...voterRoutes];
