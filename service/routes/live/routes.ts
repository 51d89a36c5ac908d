import type { Route } from '../../http/route';
import { liveRoutes } from './live';

export const routes: readonly Route[] = [...liveRoutes];
