import type { Route } from '../../http/route';
import { filterRoutes } from './filters';
import { searchBoxRoutes } from './searchBox';

export const routes: readonly Route[] = [...filterRoutes, ...searchBoxRoutes];
