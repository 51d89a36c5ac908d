/*
 * Wraps the shell's three parts in dynamic imports, and preloads the shared chunks once the first
 * look is over.
 */
import { afterFirstLook, waitForFirstLook } from '@/hooks/core/firstLook';
import { preloadSharedChunks } from '@/platform/chunks';

export const Frame = afterFirstLook(() => import('./Frame'));
export const Notices = afterFirstLook(() => import('./Notices'));
export const Services = afterFirstLook(() => import('./services/Services'));

void waitForFirstLook().then(preloadSharedChunks);
