import type { Route } from '../../http/route';
import { chatRoutes } from './chat';
import { notificationRoutes } from './notifications';

export const routes: readonly Route[] = [...chatRoutes, ...notificationRoutes];
