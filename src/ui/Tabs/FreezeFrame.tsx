import type { ReactNode } from 'react';

export type FreezeFrameProps = { isFrozen: boolean; children: ReactNode };

/** Only a browser needs help to keep a frozen tab as it was. */
export function FreezeFrame({ children }: FreezeFrameProps) {
  return children;
}
