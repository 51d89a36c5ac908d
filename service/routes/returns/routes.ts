import type { Route } from '../../http/route';
import { returnRoutes } from './returns';

export const routes: readonly Route[] = [...returnRoutes];
