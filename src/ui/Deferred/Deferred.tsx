import type { ReactNode } from 'react';
import { useIsFirstRenderOver } from '@/hooks/core/render';

/** For what is out of sight when a view opens, so that what is in sight need not wait for it. */
export function Deferred({ children }: { children: ReactNode }) {
  return useIsFirstRenderOver() && children;
}
