import type { Route } from '../http/route';
import { authRoutes } from './account/auth';
import { profileRoutes } from './account/profile';
import { brandRoutes } from './catalogue/brands';
import { productRoutes } from './catalogue/products';
import { cartRoutes } from './closet/cart';
import { commentRoutes } from './comments/comments';
import { creditRoutes } from './credits/credits';
import { discoverRoutes } from './discover/discover';
import { feedRoutes } from './feed/feed';
import { voteRoutes } from './feed/votes';
import { liveRoutes } from './live/live';
import { messageRoutes } from './messages/messages';
import { orderRoutes } from './orders/orders';
import { postRoutes } from './posts/posts';
import { configRoutes } from './shell/config';
import { peopleRoutes } from './social/people';

/** Every path that the service answers. A new subject adds its file here. */
export const allRoutes: readonly Route[] = [
  ...configRoutes,
  ...authRoutes,
  ...profileRoutes,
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
