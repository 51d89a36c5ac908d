import { afterFirstLook, endFirstLook, waitForFirstLook } from '@/hooks/core/firstLook';
import { preloadSharedChunks } from '@/platform/chunks';

export const Frame = afterFirstLook(() => import('./Frame'));
export const Notices = afterFirstLook(() => import('./Notices'));
export const Services = afterFirstLook(() => import('./services/Services'));

void waitForFirstLook().then(preloadSharedChunks);

// A link opens its own screen, which `Services` does: don't let the Feed's first look hold it up.
if (window.location.pathname !== '/') {
  endFirstLook();
}
