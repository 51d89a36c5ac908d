import type { TouchAreaProps } from './types';

/** On phones a control's `hitSlop` is enough. */
export function TouchArea(_props: TouchAreaProps) {
  return null;
}
