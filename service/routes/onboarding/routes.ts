import type { Route } from '../../http/route';
import { quizRoutes } from './quiz';

export const routes: readonly Route[] = [...quizRoutes];
