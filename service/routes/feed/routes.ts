/*
 * Joins the feed routes and the vote routes into one list.
 */
import type { Route } from '../../http/route';
import { feedRoutes } from './feed';
import { voteRoutes } from './votes';

export const routes: readonly Route[] = [...feedRoutes, ...voteRoutes];
