import type { Route } from '../../http/route';
import { authRoutes } from './auth';
import { profileRoutes } from './profile';

export const routes: readonly Route[] = [...authRoutes, ...profileRoutes];
