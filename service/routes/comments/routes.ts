/*
 * Joins the comment routes and the mention routes into one list.
 */
import type { Route } from '../../http/route';
import { commentRoutes } from './comments';
import { mentionRoutes } from './mentions';

export const routes: readonly Route[] = [...commentRoutes, ...mentionRoutes];
