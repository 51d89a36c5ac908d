/*
 * Joins the account routes into the one list that `all.ts` spreads.
 */
import type { Route } from '../../http/route';
import { authRoutes } from './auth';
import { editProfileRoutes } from './editProfile';
import { profileRoutes } from './profile';

export const routes: readonly Route[] = [...authRoutes, ...editProfileRoutes, ...profileRoutes];
