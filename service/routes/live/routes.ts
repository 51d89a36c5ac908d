import type { Route } from '../../http/route';
import { chatRoutes } from './chat';
import { hostingRoutes } from './hosting';
import { ingestRoutes } from './ingest';
import { invitationRoutes } from './invitations';
import { watchingRoutes } from './watching';

export const routes: readonly Route[] = [
  ...watchingRoutes,
  ...chatRoutes,
  ...hostingRoutes,
  ...ingestRoutes,
  ...invitationRoutes,
];
