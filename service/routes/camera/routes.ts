/*
 * Passes on the upload routes as this subject's whole list.
 */
import type { Route } from '../../http/route';
import { uploadRoutes } from './uploads';

export const routes: readonly Route[] = [...uploadRoutes];
