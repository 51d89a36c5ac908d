import type { Route } from '../../http/route';
import { cosmeticsRoutes } from './cosmetics';
import { quizRoutes } from './quiz';
import { sizeMapRoutes } from './sizeMap';
import { zipCodeRoutes } from './zipCodes';

export const routes: readonly Route[] = [
  ...cosmeticsRoutes,
  ...quizRoutes,
  ...sizeMapRoutes,
  ...zipCodeRoutes,
];
