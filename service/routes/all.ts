import type { Route } from '../http/route';
import { accountRoutes } from './account';
import { authRoutes } from './auth';
import { brandRoutes } from './brands';
import { cartRoutes } from './cart';
import { commentRoutes } from './comments';
import { creditRoutes } from './credits';
import { discoverRoutes } from './discover';
import { feedRoutes } from './feed';
import { liveRoutes } from './live';
import { messageRoutes } from './messages';
import { orderRoutes } from './orders';
import { peopleRoutes } from './people';
import { postRoutes } from './posts';
import { productRoutes } from './products';
import { settingsRoutes } from './settings';
import { voteRoutes } from './votes';

/** Every path that the service answers. A new subject adds its file here. */
export const allRoutes: readonly Route[] = [
  ...settingsRoutes,
  ...authRoutes,
  ...accountRoutes,
  ...peopleRoutes,
  ...feedRoutes,
  ...voteRoutes,
  ...postRoutes,
  ...commentRoutes,
  ...productRoutes,
  ...brandRoutes,
  ...discoverRoutes,
  ...cartRoutes,
  ...orderRoutes,
  ...creditRoutes,
  ...liveRoutes,
  ...messageRoutes,
];
