/*
 * Joins the collection, shop and slider routes into one list, in that order.
 */
import type { Route } from '../../http/route';
import { collectionRoutes } from './collections';
import { shopRoutes } from './shop';
import { sliderRoutes } from './sliders';

export const routes: readonly Route[] = [...collectionRoutes, ...shopRoutes, ...sliderRoutes];
