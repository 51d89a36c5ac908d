import type { Route } from '../../http/route';
import { peopleRoutes } from './people';

export const routes: readonly Route[] = [...peopleRoutes];
