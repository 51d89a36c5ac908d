import type { Route } from '../../http/route';
import { postRoutes } from './posts';

export const routes: readonly Route[] = [...postRoutes];
