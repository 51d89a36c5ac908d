import type { Route } from '../../http/route';
import { followRoutes } from './follows';
import { peopleRoutes } from './people';

export const routes: readonly Route[] = [...peopleRoutes, ...followRoutes];
