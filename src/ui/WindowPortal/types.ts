import type { ReactNode } from 'react';

export type WindowPortalProps = {
  /** Outside iOS: gives the children a layer of their own over the whole parent. */
  useView?: boolean;
  /** The children take no touches either. */
  untouchable?: boolean;
  children?: ReactNode;
};
