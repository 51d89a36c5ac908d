import type { Route } from '../../http/route';
import { editProfileRoutes } from './editProfile';

export const routes: readonly Route[] = [...editProfileRoutes];
