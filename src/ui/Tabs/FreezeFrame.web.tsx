import { useLayoutEffect, useRef } from 'react';
import type { FreezeFrameProps } from './FreezeFrame';

/**
 * React hides what is suspended with `display: none`. Without a size, lists and pagers would forget
 * their place, so this takes it back: the tab's layer hides it already.
 */
export function FreezeFrame({ isFrozen, children }: FreezeFrameProps) {
  const frame = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const content = frame.current?.firstElementChild;
    if (isFrozen && content instanceof HTMLElement) {
      content.style.removeProperty('display');
    }
  }, [isFrozen]);
  return <div ref={frame}>{children}</div>;
}
