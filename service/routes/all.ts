import type { Route } from '../http/route';
import { routes as account } from './account/routes';
import { routes as camera } from './camera/routes';
import { routes as catalogue } from './catalogue/routes';
import { routes as closet } from './closet/routes';
import { routes as comments } from './comments/routes';
import { routes as credits } from './credits/routes';
import { routes as discover } from './discover/routes';
import { routes as feed } from './feed/routes';
import { routes as live } from './live/routes';
import { routes as messages } from './messages/routes';
import { routes as onboarding } from './onboarding/routes';
import { routes as orders } from './orders/routes';
import { routes as payments } from './payments/routes';
import { routes as posts } from './posts/routes';
import { routes as returns } from './returns/routes';
import { routes as search } from './search/routes';
import { routes as shell } from './shell/routes';
import { routes as social } from './social/routes';

/** Every path that the service answers. A new file of routes joins its subject's `routes.ts`. */
export const allRoutes: readonly Route[] = [
  ...account,
  ...camera,
  ...catalogue,
  ...closet,
  ...comments,
  ...credits,
  ...discover,
  ...feed,
  ...live,
  ...messages,
  ...onboarding,
  ...orders,
  ...payments,
  ...posts,
  ...returns,
  ...search,
  ...shell,
  ...social,
];
