import type { Route } from '../../http/route';
import { commentRoutes } from './comments';

export const routes: readonly Route[] = [...commentRoutes];
